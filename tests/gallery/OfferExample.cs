using Engine;
using Shaftwell.Production;
using Shaftwell.Rewards;
using Shaftwell.Shop;

namespace Gallery;

/// <summary>Offers with little and with much in them.</summary>
internal static class OfferExample
{
    public static OfferWindowOptions Two { get; } = Create(
        "digger_offer_title",
        "gift",
        discount: 50,
        new CurrencyReward(200, CurrencyType.Hard),
        new ChestReward(2, ChestTypes.Rare));

    public static OfferWindowOptions Five { get; } = Create(
        "foreman_offer_title",
        "chest-gold",
        discount: 60,
        new CurrencyReward(500, CurrencyType.Hard),
        new ManagerCardsReward(10, Rarity.Legendary),
        new ChestReward(3, ChestTypes.Epic),
        new FastForwardReward(4, FastForwardSize.Large),
        new CurrencyReward(120, CurrencyType.Prestige));

    private static OfferWindowOptions Create(string title, string picture, int discount, params RewardUnitBase[] rewards)
    {
        var now = Host.Current.Clock.UtcNow;
        var bundle = new BundleData("offer", "offer", Enable: true, TargetPlayer.All, discount, rewards);
        return new OfferWindowOptions
        {
            Offer = new Offer(new OffersData("offer", bundle, picture, title, picture), now, now.AddHours(29.5), isRenewable: false),
            ShopItem = new ShopItem(new StoreProduct("offer", "€9.99", 9.99m)),
        };
    }
}
