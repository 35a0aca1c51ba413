using Contexts.Injection;
using Contexts.Views;
using Shaftwell.Production;

namespace Shaftwell.Statistics;

/// <summary>Opens a line's tab with its mine, and marks it while any of its buildings needs an upgrade.</summary>
public sealed class StatisticsTabMediator : Mediator<StatTabButton>
{
    [Inject]
    public ProductionStatisticModel Model { get; set; } = null!;

    [Inject]
    public StatisticAlertService AlertService { get; set; } = null!;

    [Inject]
    public StatisticAnalyticsService Analytics { get; set; } = null!;

    public override void OnRegister()
    {
        View.Follow(Model.UpdateBuildingAbility, UnlockCheck);
        View.Follow(AlertService.Alert, AlertCheck);
        View.Follow(AlertService.AlertDisappear, AlertCheck);
        View.Follow(View.OnActiveClick, SendAnalyticsEvent);
        UnlockCheck();
        ShowAlarm();
    }

    private void UnlockCheck()
    {
        if (Model.IsUnlockedGroup(View.Group))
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
        if (Model.GetBuildingGroup(group) == View.Group)
        {
            ShowAlarm();
        }
    }

    private void ShowAlarm()
    {
        if (AlertService.CheckFillAlert(View.Group))
        {
            View.SetAlarm();
        }
        else
        {
            View.DeactivateAlarm();
        }
    }

    private void SendAnalyticsEvent(StatTabButton tab) => Analytics.SendStatTabClicked(tab.Group.ToString());
}
