using Shaftwell.Production;

namespace Shaftwell.Statistics;

/// <summary>Keeps a building's panel as its building is. Its warning leads to whatever holds up the line.</summary>
public sealed class BuildingStatsMediator(
    ProductionStatisticModel model,
    StatisticAlertService alertService,
    SoftCurrencyIncomeModel income,
    Advice advice,
    ShowBuildingSignal showBuildingSignal)
    : Mediator<BuildingStatsPanel>
{
    public override void OnRegister()
    {
        View.Follow(View.AlarmTapped, () => showBuildingSignal.Dispatch(View.Obstacle?.Group ?? View.BuildingType));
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
            View.Obstacle = FindObstacle(Building.Of(group));
            View.ActivateAlert();
        }
        else
        {
            View.DeactivateAlert();
        }
    }

    /// <summary>
    /// Where the line has to be improved before this building can do more; nothing if that is here, or sold out. That is where the arrows lead as
    /// well.
    /// </summary>
    private Building? FindObstacle(Building full)
    {
        var line = full.Line!;
        var first = advice.FindBest(line)?.Building is { } best && line.Chain.Contains(best) ? best : income.FindBottleneck(line);
        return first != full && !model.IsMaxedUpgrade(first.Group) ? first : null;
    }
}
