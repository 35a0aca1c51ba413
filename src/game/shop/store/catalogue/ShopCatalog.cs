using Wicker.Models;
using Wicker.Services;

namespace Shaftwell.Shop;

/// <summary>
/// All that is sold for money. The products come with the game; documents say what they give now, and the store adds its
/// prices. What the player has paid for waits here until he collects it.
/// </summary>
public sealed class ShopCatalog(IRemoteConfig remoteConfig) : Model
{
    public const string FillEventKey = "fill";
    public const string PendingEventKey = "Pending";
    public const string FailEventKey = "Fail";

    private readonly List<ShopItem> items = [];

    /// <summary>Raised when a purchase has ended, well or not.</summary>
    public ShopItemEvent ShopItemEvent { get; } = new();

    public IReadOnlyList<ShopItem> Items => items;

    /// <summary>What is paid and not collected.</summary>
    public IEnumerable<ShopItem> PendingItems => items.Where(static item => item.IsPending);

    /// <summary>Whether the store has told its prices.</summary>
    public bool IsInit { get; private set; }

    [PostConstruct]
    public void Fill() => items.AddRange(GetProductList().Select(entry => new ShopItem(entry)));

    /// <summary>The products as they come with the game.</summary>
    public IReadOnlyList<CatalogueEntry> GetProductList() =>
        remoteConfig.TryGetDocument<List<CatalogueEntry>>("store_catalogue", out var products)
            ? [.. products.Where(product => product.Id.Length > 0)]
            : [];

    public ShopItem? GetShopItem(string id) => items.Find(item => item.Id == id);

    public bool IsPending(string id) => GetShopItem(id) is { IsPending: true };

    public void SetExtendedSettings(IEnumerable<ProductSettings> settings)
    {
        foreach (var setting in settings)
        {
            if (GetShopItem(setting.Id) is { } item)
            {
                item.AnimationId = setting.AnimationId;
            }
            else
            {
                Journal.Error($"Couldn't get shop item for product id {setting.Id}");
            }
        }
    }

    public void MergeRemoteProducts(IEnumerable<ProductItem> products, ProductType type)
    {
        foreach (var product in products)
        {
            if (GetShopItem(product.Id) is { } item)
            {
                item.Apply(product, type);
            }
            else
            {
                Journal.Error($"Remote IAP product merge failed. Local product {product.Id} not found!");
            }
        }
    }

    /// <summary>The store is open: it tells its prices, and perhaps of products that only it knows.</summary>
    public void Merge(IEnumerable<StoreProduct> products)
    {
        foreach (var product in products)
        {
            if (GetShopItem(product.Id) is { } item)
            {
                item.SetProduct(product);
            }
            else
            {
                items.Add(new ShopItem(product));
            }
        }

        IsInit = true;
        Update.Raise(FillEventKey);
    }

    /// <summary>The player has paid: what he bought waits for him.</summary>
    /// <param name="productId">What he has bought.</param>
    /// <param name="confirm">Tells the store that he has it.</param>
    /// <returns>Whether there is such a product.</returns>
    public bool AddPendingConfirmation(string productId, Action confirm)
    {
        if (GetShopItem(productId) is not { } item)
        {
            return false;
        }

        item.Expect(confirm);
        Update.Raise(PendingEventKey);
        ShopItemEvent.Raise(true, item);
        return true;
    }

    /// <summary>A purchase has come to nothing.</summary>
    public void ForceUpdate(string productId, PurchaseFailureReason reason)
    {
        var item = GetShopItem(productId);
        item?.Fail(reason);
        Update.Raise(FailEventKey);
        ShopItemEvent.Raise(false, item);
    }
}
