using Contexts.Injection;
using Contexts.Views;

namespace Shaftwell.Statistics;

/// <summary>Reports that the statistics are looked at.</summary>
public sealed class StatisticWindowMediator : Mediator<StatisticsWindowView>
{
    [Inject]
    public StatisticAnalyticsService Analytics { get; set; } = null!;

    public override void OnRegister() => View.Follow(View.CompleteShowEvent, Analytics.SendWindowOpenEvent);
}
