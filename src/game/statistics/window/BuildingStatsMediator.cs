using Contexts.Injection;
using Contexts.Views;
using Shaftwell.Production;

namespace Shaftwell.Statistics;

/// <summary>Keeps a building's panel as its building is.</summary>
public sealed class BuildingStatsMediator : Mediator<BuildingStatsPanel>
{
    [Inject]
    public ProductionStatisticModel Model { get; set; } = null!;

    [Inject]
    public StatisticAlertService AlertService { get; set; } = null!;

    [Inject]
    public ShowBuildingSignal ShowBuildingSignal { get; set; } = null!;

    public override void OnRegister()
    {
        View.Follow(View.AlarmTapped, () => ShowBuildingSignal.Dispatch(View.BuildingType));
        View.Follow(Model.UpdateBuildingAbility, UpdateParams);
        View.Follow(AlertService.Alert, AlertCheck);
        View.Follow(AlertService.AlertDisappear, AlertCheck);
        UpdateParams();
        AlertCheck(View.BuildingType);
    }

    private void UpdateParams()
    {
        var building = Model.UpdateFactoryStats(View.BuildingType);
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
    }

    private void AlertCheck(UpgradeGroups group)
    {
        if (group != View.BuildingType)
        {
            return;
        }

        if (AlertService.CheckFillAlert(group))
        {
            View.ActivateAlert();
        }
        else
        {
            View.DeactivateAlert();
        }
    }
}
