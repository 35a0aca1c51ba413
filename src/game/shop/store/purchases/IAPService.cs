namespace Shaftwell.Shop;

/// <summary>How what was bought earlier comes back after a new installation.</summary>
public enum RestoreType
{
    Nan = 0,
    Auto = 1,

    /// <summary>The player must ask for it.</summary>
    Manual = 2,
}

/// <summary>Takes the player's money.</summary>
public sealed class IAPService(IPurchaseProcessor purchaseProcessor, ShopCatalog shopCatalog)
{
    public RestoreType RestoreType => RestoreType.Auto;

    public void Begin() => purchaseProcessor.Begin();

    /// <summary>The player has pressed a price. All that follows goes by itself.</summary>
    /// <param name="item">What he wants.</param>
    /// <param name="origin">Where he has seen it.</param>
    public void Sell(ShopItem item, EPurchaseOrigin origin)
    {
        item.Buy(origin);
        Purchase(item.Id);
    }

    public void Purchase(string productId)
    {
        if (!purchaseProcessor.InitiatePurchase(productId))
        {
            shopCatalog.GetShopItem(productId)?.Release();
        }
    }

    /// <summary>Asks the store for earlier purchases. The one that we have tells of them by itself.</summary>
    public void Restore()
    {
    }
}
