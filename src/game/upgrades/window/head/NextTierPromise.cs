using Shaftwell.Production;
using Shaftwell.Progression;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>Says on the button of the next tier what that brings: coins, or else how much there will be to buy.</summary>
internal sealed class NextTierPromise(TierHead head) : View
{
    [Inject] public TiersModel TiersModel { get; set; } = null!;
    [Inject] public EnvironmentModel EnvironmentModel { get; set; } = null!;
    [Inject] public Prospects Prospects { get; set; } = null!;
    [Inject] public PrestigeService Missions { get; set; } = null!;
    [Inject] public MissionReasons Reasons { get; set; } = null!;

    public void Write()
    {
        // The window may still show the last building while the player turns to one without tiers.
        if (head.OffersNextTier && TiersModel.IsValid(TiersModel.CurrentUpgradeGroup))
        {
            var building = Building.Of(TiersModel.CurrentUpgradeGroup);
            head.NextTier.IsFair = Prospects.IsNextTierFair(building);
            head.NextTier.Promise = Reasons.FindForRank(new Purchase(building) { NextTier = TiersModel.GetCurrentTierLevel() + 1 })?.Text
                ?? Localization.GetTranslation("upgrade_tier_levels", EnvironmentModel.CountLevelsLeft(building.Group, TiersModel.GetCurrentTierLevel() + 1));
        }
    }

    protected override void Wake()
    {
        Follow(Prospects.Changed, Write);
        Follow(Missions.MissionUpdateEvent, mission =>
        {
            if (mission.IsComplete)
            {
                Write();
            }
        });
    }
}
