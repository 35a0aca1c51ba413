using Shaftwell.Hud;

namespace Shaftwell.Statistics;

/// <summary>Marks the door of the statistics while a building needs an upgrade.</summary>
public sealed class StatisticButtonIndicatorView(HudBarButton door) : View
{
    public void RefreshUi(bool notify) => door.News = notify ? "!" : "";
}
