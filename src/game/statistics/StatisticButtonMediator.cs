namespace Shaftwell.Statistics;

/// <summary>Tells the door of the statistics whether any building needs an upgrade.</summary>
public sealed class StatisticButtonMediator(StatisticAlertService alertService) : Mediator<StatisticButtonIndicatorView>
{
    public override void OnRegister()
    {
        View.Follow(alertService.Alert, _ => View.RefreshUi(true));
        View.Follow(alertService.AlertDisappear, _ => View.RefreshUi(alertService.CheckFillAlert()));
    }
}
