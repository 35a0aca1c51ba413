using Shaftwell.Core;

namespace Shaftwell.Shop;

/// <summary>Reports what is bought for money.</summary>
public sealed class IAPAnalyticsService(IPurchaseProcessor processor, ShopCatalog shopCatalog)
{
    /// <summary>Paid earlier, and only delivered now.</summary>
    private const string Restored = "restore";

    private string iapGroup = "";

    [PostConstruct]
    public void PostConstruct() => processor.ProcessPurchaseEvent.Add(Report);

    /// <summary>Tells to which group of a comparison the player belongs.</summary>
    public void SetIapGroup(string abGroup) => iapGroup = abGroup;

    private void Report(StorePurchase purchase)
    {
        if (shopCatalog.GetShopItem(purchase.ProductId) is not { } item)
        {
            return;
        }

        SessionEventManager.OnEvent("in_app_purchase", new Dictionary<string, object>
        {
            ["product_id"] = item.Id,
            ["product_name"] = item.Title,
            ["currency"] = item.Currency,
            ["price"] = item.PriceValue,
            ["value"] = item.PriceValue,
            ["origin"] = item.Origin == EPurchaseOrigin.None ? Restored : item.Origin,
        });

        if (item.Id.Contains("starter"))
        {
            SessionEventManager.OnEvent("starter_pack_puchase", new Dictionary<string, object>
            {
                ["product_id"] = item.Id, ["product_name"] = item.Title, ["starter_pack_group"] = iapGroup,
            });
        }
    }
}
