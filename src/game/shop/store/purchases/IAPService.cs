using Contexts.Injection;

namespace Shaftwell.Shop;

/// <summary>How what was bought earlier comes back after a new installation.</summary>
public enum RestoreType
{
    Nan = 0,
    Auto = 1,

    /// <summary>The player must ask for it.</summary>
    Manual = 2,
}

/// <summary>
/// Takes the player's money. Whoever sells something calls <see cref="ShopItem.Buy"/> and then this; the rest goes by
/// itself.
/// </summary>
public sealed class IAPService
{
    [Inject]
    public IPurchaseProcessor PurchaseProcessor { get; set; } = null!;

    [Inject]
    public ShopCatalog ShopCatalog { get; set; } = null!;

    public RestoreType RestoreType => RestoreType.Auto;

    public void Begin() => PurchaseProcessor.Begin();

    public void Purchase(string productId)
    {
        if (!PurchaseProcessor.InitiatePurchase(productId))
        {
            ShopCatalog.GetShopItem(productId)?.Release();
        }
    }

    /// <summary>Asks the store for earlier purchases. The one that we have tells of them by itself.</summary>
    public void Restore()
    {
    }
}
