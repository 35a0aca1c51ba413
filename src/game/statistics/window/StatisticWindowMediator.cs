namespace Shaftwell.Statistics;

/// <summary>Reports that the statistics are looked at.</summary>
public sealed class StatisticWindowMediator(StatisticAnalyticsService analytics) : Mediator<StatisticsWindowView>
{
    public override void OnRegister() => View.Follow(View.CompleteShowEvent, analytics.SendWindowOpenEvent);
}
