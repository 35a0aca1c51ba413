using Shaftwell.Production;

namespace Shaftwell.Statistics;

/// <summary>Opens a line's tab with its mine, and marks it while any of its buildings needs an upgrade.</summary>
public sealed class StatisticsTabMediator(
    ProductionStatisticModel model, StatisticAlertService alertService, StatisticAnalyticsService analytics)
    : Mediator<StatTabButton>
{
    public override void OnRegister()
    {
        View.Follow(model.UpdateBuildingAbility, UnlockCheck);
        View.Follow(alertService.Alert, AlertCheck);
        View.Follow(alertService.AlertDisappear, AlertCheck);
        View.Follow(View.OnActiveClick, SendAnalyticsEvent);
        UnlockCheck();
        ShowAlarm();
    }

    private void UnlockCheck()
    {
        if (model.IsUnlockedGroup(View.Group))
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
        if (model.GetBuildingGroup(group) == View.Group)
        {
            ShowAlarm();
        }
    }

    private void ShowAlarm()
    {
        if (alertService.CheckFillAlert(View.Group))
        {
            View.SetAlarm();
        }
        else
        {
            View.DeactivateAlarm();
        }
    }

    private void SendAnalyticsEvent(StatTabButton tab) => analytics.SendStatTabClicked(tab.Group.ToString());
}
