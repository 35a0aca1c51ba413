using Shaftwell.Boosters;
using Shaftwell.Production;
using Shaftwell.Progression;
using Shaftwell.Returning;
using Shaftwell.Rewards;
using Shaftwell.Shop;
using Shaftwell.Ui;
using Shaftwell.Upgrades;

namespace Gallery;

/// <summary>What to tell windows that cannot open without, to look at them and to see whether their texts fit.</summary>
public static class WindowExamples
{
    private static readonly FastForwardProductData FastForward = new(new MediumFastForwardInventoryItem());

    private static readonly Dictionary<Type, WindowOptions> Options = new()
    {
        [typeof(AlertView)] = new AlertOptions
        {
            Message = Localization.GetTranslation("network_error_overlay_message"),
        },
        [typeof(TierWindowView)] = new TierWindowOptions(),
        [typeof(RankUpPopupView)] = new RankUpPopupViewOptions(),
        [typeof(PrestigeMapView)] = new PrestigeMapOptions(),
        [typeof(RankUpScreenView)] = new RankUpScreenViewOptions(),
        [typeof(ChestPopupView)] = new ShopChestOptions { ChestType = ChestTypes.Rare },
        [typeof(FastForwardPopupView)] = new FastForwardPopupOptions { Data = FastForward },
        [typeof(FastForwardAnimationPopupView)] = new FastForwardPopupOptions { Data = FastForward, Earnings = 637_000 },
        [typeof(ShopView)] = new ShopViewOptions { Path = "shop_icon" },
        [typeof(PurchaseStateView)] = PurchaseExample.Success,
        [typeof(SimpleOfferView)] = OfferExample.Five,
        [typeof(PrestigeCurrencyPopupView)] = new PrestigeCurrencyPopupOptions
        {
            Item = new PrestigeCurrencyShopItem("tokens_medium", 60, 50, "tokens"),
        },
        [typeof(StaffCollectionView)] = new StaffCollectionOptions(),
        [typeof(StaffUpgradeView)] = new StaffUpgradeOptions { Person = new PersonModel { Id = 1 } },
        [typeof(PrestigeBoosterPopUp)] = new PrestigeBoosterPopUp.MyOptions
        {
            Booster = new PrestigeBooster(new PrestigeBoostersConfig.Booster(
                "booster_gold", "booster_gold_title", "booster_gold_description", 8, new MiningBoosterConfig
                {
                    ApplyMethod = BoosterApplyMethods.Percent, BoostValues = [100],
                })),
        },
        [typeof(VIPBonusPopUp)] = new VipBonusOptions(),
        [typeof(DailyBonusWindowView)] = new DailyBonusWindowOptions(),
        [typeof(ChestRewardCollectionWindowView)] = ChestExample.Contents,
    };

    /// <summary>The request that opens a window at once.</summary>
    public static OpenWindowRequest For(Type window) =>
        For(window, Options.GetValueOrDefault(window) ?? new WindowOptions());

    public static OpenWindowRequest For(Type window, WindowOptions options) => new()
    {
        Type = window,
        QueueOptions = QueueOptions.Force,
        Options = { WindowOptions = options, AnimationOptions = AnimationOptions.Instant },
    };
}
