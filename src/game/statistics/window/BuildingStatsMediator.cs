using Shaftwell.Production;

namespace Shaftwell.Statistics;

/// <summary>Keeps a building's panel as its building is. Its warning leads to where the building's own prices lead.</summary>
public sealed class BuildingStatsMediator(
    ProductionStatisticModel model,
    StatisticAlertService alertService,
    Prospects prospects,
    Obstacles obstacles,
    ShowBuildingSignal showBuildingSignal)
    : Mediator<BuildingStatsPanel>
{
    public override void OnRegister()
    {
        View.Follow(View.AlarmTapped, () => showBuildingSignal.Dispatch(View.Missing?.Group ?? View.BuildingType, View.Missing));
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
                : obstacles.FindFor(Building.Of(group))?.Unit;
            View.ActivateAlert();
        }
        else
        {
            View.DeactivateAlert();
        }
    }
}
