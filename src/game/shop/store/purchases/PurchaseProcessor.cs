using Shaftwell.Core;
using Wicker.Models;

namespace Shaftwell.Shop;

/// <inheritdoc/>
public sealed class PurchaseProcessor(IAppStore store, ShopCatalog shopCatalog) : IPurchaseProcessor
{
    public BoolEvent ProcessingEvent { get; } = new();

    public Event<StorePurchase> ProcessPurchaseEvent { get; } = new();

    public IAppStore? Controller { get; private set; }

    public bool IsInit { get; private set; }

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

        if (Controller == null)
        {
            shopCatalog.ForceUpdate(productId, PurchaseFailureReason.Unknown);
            return true;
        }

        Processing = true;
        Controller.Buy(productId);
        return true;
    }

    private void OnInitialized(IReadOnlyList<StoreProduct> products)
    {
        Controller = store;
        IsInit = true;
        shopCatalog.Merge(products);
        Journal.Info($"The store sells {string.Join(", ", products.Select(product => product.Id))}");
    }

    private void OnInitializeFailed(StoreTrouble trouble)
    {
        IsInit = true;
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
        Processing = false;
        ProcessPurchaseEvent.Raise(purchase);

        if (!shopCatalog.AddPendingConfirmation(purchase.ProductId, Confirm))
        {
            store.Confirm(purchase);
        }

        void Confirm()
        {
            store.Confirm(purchase);
            Payer.PurchaseCount++;
        }
    }

    private void OnPurchaseFailed(PurchaseFailure failure)
    {
        Processing = false;
        Journal.Warning($"Purchase failed: {failure.ProductId} Reason: {failure.Reason} {failure.Details}");
        shopCatalog.ForceUpdate(failure.ProductId, failure.Reason);
    }
}
