using Shaftwell.Core;

namespace Shaftwell.Shop;

/// <summary>Reports who sees offers, and which.</summary>
public sealed class OffersAnalyticsService
{
    public void SendOfferVisible(ShopItem item) => SessionEventManager.OnEvent("offer_visible", Describe(item));

    /// <param name="isAutomatic">Whether it has opened by itself.</param>
    public void SendOfferOpen(ShopItem item, bool isAutomatic)
    {
        var parameters = Describe(item);
        parameters["automatic"] = isAutomatic;
        SessionEventManager.OnEvent("offer_open", parameters);
    }

    private static Dictionary<string, object> Describe(ShopItem item) => new()
    {
        ["is_spender"] = Payer.HasPaid,
        ["product_id"] = item.Id,
        ["product_name"] = item.Title,
    };
}
