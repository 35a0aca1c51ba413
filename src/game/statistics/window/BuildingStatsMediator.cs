using Shaftwell.Production;

namespace Shaftwell.Statistics;

/// <summary>Keeps a building's panel as its building is. Its warning names what to improve only where the arrows lead as well.</summary>
public sealed class BuildingStatsMediator(
    ProductionStatisticModel model,
    StatisticAlertService alertService,
    Advice advice,
    ShowBuildingSignal showBuildingSignal)
    : Mediator<BuildingStatsPanel>
{
    public override void OnRegister()
    {
        View.Follow(View.AlarmTapped, () => showBuildingSignal.Dispatch(View.Remedy?.Group ?? View.BuildingType));
        View.Follow(model.UpdateBuildingAbility, UpdateParams);
        View.Follow(advice.Changed, () => AlertCheck(View.BuildingType));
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
            View.Remedy = FindRemedy(Building.Of(group));
            View.ActivateAlert();
        }
        else
        {
            View.DeactivateAlert();
        }
    }

    /// <summary>What helps most, if that is in the same line. Nothing else keeps this building from being full.</summary>
    private Building? FindRemedy(Building full) =>
        advice.Best?.Building is { } best && full.Line!.Chain.Contains(best) ? best : null;
}
