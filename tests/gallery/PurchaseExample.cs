using Shaftwell.Shop;

namespace Gallery;

/// <summary>Something that is sold for money, and how its purchase may end.</summary>
internal static class PurchaseExample
{
    public static CatalogueEntry Product { get; } = new(
        "starter_bundle", new Dictionary<string, string>(), "starter_bundle_title", "", "gift", 4.99m, []);

    public static IAPPurchaseStateOptions Success { get; } = new() { Success = true, Model = new ShopItem(Product) };

    public static IAPPurchaseStateOptions Failure(PurchaseFailureReason reason) =>
        new() { Success = false, Reason = reason, Model = Success.Model };
}
