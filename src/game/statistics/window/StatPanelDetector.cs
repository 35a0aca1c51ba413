using Shaftwell.Ui;

namespace Shaftwell.Statistics;

/// <summary>Turns to the tab of the buildings to which the player has moved the list.</summary>
public sealed class StatPanelDetector(ScrollView scroll, AutoScroller autoScroller, IReadOnlyList<StatTabButton> tabs)
    : Component
{
    protected override void Wake() => scroll.Moved.Add(Detect);

    private void Detect()
    {
        if (autoScroller.IsScrolling)
        {
            return;
        }

        // The last lines may both end at the bottom of the list; then the chosen one stays.
        tabs.OrderBy(Distance).ThenByDescending(static tab => tab.IsSelected).First().SetAsSelected();
    }

    private float Distance(StatTabButton tab) => MathF.Abs(scroll.Scrolled - autoScroller.PlaceOf(tab.Section));
}
