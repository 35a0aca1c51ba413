using Shaftwell.Core;
using Wicker.Models;
using Wicker.Services;

namespace Shaftwell.Shop;

/// <inheritdoc/>
/// <remarks>
/// A store outside and the game's own files can't change together. So the game remembers with the goods what they were paid with, and
/// gives nothing twice when a store tells of that once more.
/// </remarks>
public sealed class PurchaseProcessor(
    IAppStore store, ShopCatalog shopCatalog, SaveService saves, CoroutineProvider coroutineProvider)
    : IPurchaseProcessor
{
    private readonly Event hasDelivered = new();
    private List<StorePurchase> delivered = [];
    private bool isOpen;

    public BoolEvent ProcessingEvent { get; } = new();

    public Event<StorePurchase> ProcessPurchaseEvent { get; } = new();

    public bool Processing
    {
        get;
        private set
        {
            if (field != value)
            {
                field = value;
                ProcessingEvent.Raise(value);
            }
        }
    }

    public void Begin()
    {
        saves.Keep("delivered_purchases.data", () => delivered, kept => delivered = kept).When(hasDelivered);
        store.Opened.Add(OnInitialized);
        store.Refused.Add(OnInitializeFailed);
        store.Paid.Add(ProcessPurchase);
        store.Failed.Add(OnPurchaseFailed);
        store.Open(shopCatalog.GetProductList());
    }

    public bool InitiatePurchase(string productId)
    {
        if (Processing)
        {
            return false;
        }

        if (!isOpen)
        {
            shopCatalog.ForceUpdate(productId, PurchaseFailureReason.Unknown);
            return true;
        }

        Processing = true;
        store.Buy(productId);
        return true;
    }

    private void OnInitialized(IReadOnlyList<StoreProduct> products)
    {
        isOpen = true;
        shopCatalog.Merge(products);
        Journal.Info($"The store sells {string.Join(", ", products.Select(product => product.Id))}");
    }

    private void OnInitializeFailed(StoreTrouble trouble)
    {
        Journal.Warning("Billing failed to initialize! " + trouble switch
        {
            StoreTrouble.PurchasingUnavailable => "Billing disabled!",
            StoreTrouble.NoProductsAvailable => "No products available for purchase!",
            _ => "Is your App correctly uploaded on the relevant publisher console?",
        });
    }

    /// <summary>
    /// The player has paid, just now or before the last end of the game. It counts when he collects what he has bought.
    /// </summary>
    private void ProcessPurchase(StorePurchase purchase)
    {
        if (delivered.Contains(purchase))
        {
            store.Confirm(purchase);
            return;
        }

        Processing = false;
        ProcessPurchaseEvent.Raise(purchase);

        if (!shopCatalog.AddPendingConfirmation(purchase.ProductId, NoteDelivery))
        {
            store.Confirm(purchase);
        }

        void NoteDelivery()
        {
            Payer.PurchaseCount++;
            delivered.Add(purchase);
            hasDelivered.Raise();
            coroutineProvider.StartCoroutine(ConfirmOnceKept(purchase));
        }
    }

    /// <summary>Until the goods are on the disk, only the store knows that they are paid.</summary>
    private IEnumerator<Wait> ConfirmOnceKept(StorePurchase purchase)
    {
        yield return Wait.Until(() => saves.IsSaveAllowed);
        yield return Wait.NextFrame;
        Host.Current.Files.Finish();

        if (!Host.Current.Files.IsFailing)
        {
            store.Confirm(purchase);
        }
    }

    private void OnPurchaseFailed(PurchaseFailure failure)
    {
        Processing = false;
        Journal.Warning($"Purchase failed: {failure.ProductId} Reason: {failure.Reason} {failure.Details}");
        shopCatalog.ForceUpdate(failure.ProductId, failure.Reason);
    }
}
