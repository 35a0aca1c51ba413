using Contexts.Injection;
using Engine;
using Engine.Scene;
using Shaftwell.Core;
using Shaftwell.Production;
using Shaftwell.Rewards;
using Shaftwell.Tutorial;
using Shaftwell.Ui;
using Shaftwell.Upgrades;

namespace Shaftwell.Lessons;

/// <summary>The exchange can be upgraded like everything else.</summary>
public sealed class ExchangeTutorialScript : TutorialScript
{
    /// <summary>From how near the player sees what his purchase does.</summary>
    private const float NearExchange = 40;

    /// <summary>Seconds to see that.</summary>
    private const double Payoff = 1.5;

    [Inject]
    public EnvironmentModel EnvironmentModel { get; set; } = null!;

    [Inject]
    public IMiningPlayerModel PlayerModel { get; set; } = null!;

    [Inject]
    public IMiningRewardService RewardService { get; set; } = null!;

    public override string TutorialId => ShaftwellTutorials.Exchange;

    public override bool IsKnown => EnvironmentModel.CountBought(UpgradeGroups.Exchange) > 0;

    protected override void BuildDefaultTutorial()
    {
        const string exchange = "exchange_upgrades_collider";

        // What stands below the first one may be out of the player's sight.
        var offer = EnvironmentModel.GetUnitModelsByTier(UpgradeGroups.Exchange, 1, includeNextTier: true)[0];
        RewardService.GiveCoinsFor(offer.UpgradeCost, PlayerModel);
        Lesson.CachePopupsOnStart = Lesson.CacheWindowsOnStart = false;
        Say("tuto_p3_1").Shaded().Look("exchange_upgrades_btn", speed: 50)
            .Tap("exchange_upgrades_btn", hole: 2, finger: (20, -20)).OrTap(exchange)
            .MayOpen<TierWindowView>();
        Say("tuto_p3_2", "attention_01").Named("TutorialStep_BuyExchangeUpgrade").Flagged().Flipped().DialogAt(1200).Shaded()
            .When<TierWindowView>().TapPrice("buy_upgrade_btn", () => FindButton(offer), finger: (20, -20))
            .Look(exchange, speed: 60).Near(NearExchange).ThenRest(Payoff);
        Say("tuto_p3_3", "thumb_01").Named("TutorialStep_CloseWindow").TapToGoOn().Look(exchange, speed: 60).Near(NearExchange)
            .MayOpenNothing().ThenClose(WindowLayers.Window).Then(FinalActions.UnblockAll);
    }

    private static SceneObject? FindButton(UnitModel unit) =>
        Host.Current.Scene.All<UiTierUpgradeSlot>().FirstOrDefault(slot => slot.Model == unit)?.UpgradeButton;
}
