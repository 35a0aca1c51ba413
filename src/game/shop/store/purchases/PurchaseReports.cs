using Contexts.Injection;
using Shaftwell.Ui;

namespace Shaftwell.Shop;

/// <summary>Tells the player how each purchase has ended, and keeps his taps away while the store works on one.</summary>
public sealed class PurchaseReports
{
    [Inject]
    public ShopCatalog ShopCatalog { get; set; } = null!;

    [Inject]
    public IPurchaseProcessor PurchaseProcessor { get; set; } = null!;

    [Inject]
    public OpenWindowSignal OpenWindowSignal { get; set; } = null!;

    [Inject]
    public OutsideWorkSignal OutsideWorkSignal { get; set; } = null!;

    public void Begin()
    {
        ShopCatalog.ShopItemEvent.Add(Report);
        PurchaseProcessor.ProcessingEvent.Add(OutsideWorkSignal.Dispatch);
    }

    private void Report(bool isSuccess, ShopItem? item)
    {
        OpenWindowSignal.Dispatch(new OpenWindowRequest
        {
            Type = typeof(PurchaseStateView),
            QueueOptions = QueueOptions.ForceQueued,
            Options = new BaseOptions
            {
                WindowOptions = new IAPPurchaseStateOptions
                {
                    Success = isSuccess, Model = item, Reason = item?.Reason ?? PurchaseFailureReason.Unknown,
                },
                AllowToDuplicate = true,
            },
        });
    }
}
