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

    [Inject] public EnvironmentModel EnvironmentModel { get; set; } = null!;
    [Inject] public TiersModel TiersModel { get; set; } = null!;
    [Inject] public IMiningPlayerModel PlayerModel { get; set; } = null!;
    [Inject] public IMiningRewardService RewardService { get; set; } = null!;
    [Inject] public ITutorialService TutorialService { get; set; } = null!;

    /// <summary>What the player is asked to buy: the first thing in the window. What stands below may be out of his sight.</summary>
    private UnitModel? FirstOffer
    {
        get
        {
            var tier = TiersModel.GetTierLevel(UpgradeGroups.Exchange);
            var first = EnvironmentModel.GetUnitModelsByTier(UpgradeGroups.Exchange, tier, includeNextTier: true).FirstOrDefault();
            return first?.IsTierFinished(tier) == false ? first : null;
        }
    }

    protected override void BuildDefaultTutorial()
    {
        if (FirstOffer is not { } offer)
        {
            // Whoever has bought all of it knows how that is done.
            TutorialService.SetTutorialAsDone(TutorialId);
            return;
        }

        const string exchange = "exchange_upgrades_collider";
        RewardService.GiveCoinsFor(offer.UpgradeCost, PlayerModel);
        Lesson.CloseWindowsForGood();
        Say("tuto_p3_1").Shaded().Look("exchange_upgrades_btn", speed: 50)
            .Tap("exchange_upgrades_btn", hole: 2, finger: (20, -20)).OrTap(exchange);
        Say("tuto_p3_2", "attention_01").Named("TutorialStep_BuyExchangeUpgrade").Flagged().Flipped().DialogAt(1200).Shaded()
            .When<TierWindowView>().TapPrice("buy_upgrade_btn", () => FindButton(offer), finger: (20, -20))
            .Look(exchange, speed: 60).Near(NearExchange).ThenRest(Payoff);
        Say("tuto_p3_3", "thumb_01").Named("TutorialStep_CloseWindow").TapToGoOn().Look(exchange, speed: 60).Near(NearExchange)
            .ThenClose(WindowLayers.Window);
    }

    private static SceneObject? FindButton(UnitModel unit) =>
        Host.Current.Scene.All<UiTierUpgradeSlot>().FirstOrDefault(slot => slot.Model == unit)?.UpgradeButton;
}
