using Contexts.Injection;
using Contexts.Views;

namespace Shaftwell.Statistics;

/// <summary>Tells the door of the statistics whether any building needs an upgrade.</summary>
public sealed class StatisticButtonMediator : Mediator<StatisticButtonIndicatorView>
{
    [Inject]
    public StatisticAlertService AlertService { get; set; } = null!;

    public override void OnRegister()
    {
        View.Follow(AlertService.Alert, _ => View.RefreshUi(true));
        View.Follow(AlertService.AlertDisappear, _ => View.RefreshUi(AlertService.CheckFillAlert()));
    }
}
