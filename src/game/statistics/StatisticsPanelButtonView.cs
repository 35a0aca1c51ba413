using Shaftwell.Core;
using Shaftwell.Hud;

namespace Shaftwell.Statistics;

/// <summary>Leads to the statistics, from the rank on that brings a second mine to compare.</summary>
public sealed class StatisticsPanelButtonView(HudBarButton door)
    : BaseScreenWindowButton<StatisticsWindowView>(door, Opening)
{
    public static readonly Gate Opening = new(Rank: 4);
}
