using Shaftwell.Production;

namespace Shaftwell.Statistics;

/// <summary>Keeps a building's panel as its building is. Its warning leads to where the building's own prices lead, or the large arrow.</summary>
public sealed class BuildingStatsMediator(
    ProductionStatisticModel model,
    StatisticAlertService alertService,
    Prospects prospects,
    Obstacles obstacles,
    Advice advice,
    ShowBuildingSignal showBuildingSignal)
    : Mediator<BuildingStatsPanel>
{
    public override void OnRegister()
    {
        View.Follow(View.AlarmTapped, () => showBuildingSignal.Dispatch(
            View.Missing?.Building.Group ?? View.BuildingType, View.Missing?.Unit));
        View.Follow(model.UpdateBuildingAbility, UpdateParams);
        View.Follow(alertService.Alert, AlertCheck);
        View.Follow(alertService.AlertDisappear, AlertCheck);
        UpdateParams();
    }

    private void UpdateParams()
    {
        var building = model.UpdateFactoryStats(View.BuildingType);
        var type = View.Type;
        View.UnlockRank = building.UnlockPrestigeLevel;
        View.MineForSale = building.MineForSale;
        View.SetValues(new BuildingStatsData(
            type.First.Value(building),
            type.Second.Value(building),
            type.Third.Value(building),
            building.TierProgress,
            building.Tier));

        if (building.IsUnlocked)
        {
            View.Activate();
        }
        else
        {
            View.Deactivate();
        }

        AlertCheck(View.BuildingType);
    }

    private void AlertCheck(UpgradeGroups group)
    {
        if (group != View.BuildingType)
        {
            return;
        }

        if (alertService.CheckFillAlert(group))
        {
            // What helps at once is best bought in the building itself.
            View.Missing = prospects.Steps.Exists(step => step.Tip.Gain > 0 && step.Tip.Building.Group == group)
                ? null
                : FindNextTier(Building.Of(group)) ?? obstacles.FindFor(Building.Of(group));
            View.ActivateAlert();
        }
        else
        {
            View.DeactivateAlert();
        }
    }

    /// <summary>No price names a tier. But where that helps a line most, the large arrow hops over it, and two ways would only confuse.</summary>
    private Tip? FindNextTier(Building full) =>
        advice.Best is { Unit: null } tier && tier.Building != full && tier.Building.Line == full.Line ? tier : null;
}
