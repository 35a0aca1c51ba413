using Shaftwell.Ui;

namespace Shaftwell.Shop;

/// <summary>Tells the player how each purchase has ended, and keeps his taps away while the store works on one.</summary>
public sealed class PurchaseReports(
    ShopCatalog shopCatalog,
    IPurchaseProcessor purchaseProcessor,
    OpenWindowSignal openWindowSignal,
    OutsideWorkSignal outsideWorkSignal)
{
    public void Begin()
    {
        shopCatalog.ShopItemEvent.Add(Report);
        purchaseProcessor.ProcessingEvent.Add(outsideWorkSignal.Dispatch);
    }

    private void Report(bool isSuccess, ShopItem? item) => openWindowSignal.Dispatch<PurchaseStateView>(
        QueueOptions.ForceQueued,
        new IAPPurchaseStateOptions
        {
            Success = isSuccess, Model = item, Reason = item?.Reason ?? PurchaseFailureReason.Unknown, IsOwed = isSuccess,
        },
        new BaseOptions { AllowToDuplicate = true });
}
