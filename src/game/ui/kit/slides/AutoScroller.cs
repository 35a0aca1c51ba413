using Engine.Canvas;
using Engine.Motion;
using Engine.Scene;

namespace Shaftwell.Ui;

/// <summary>Glides to an item of a list. Meanwhile the player cannot move it.</summary>
public sealed class AutoScroller(ScrollView scroll) : Component
{
    private const double Duration = 0.35;

    public bool IsScrolling => !scroll.IsUsable;

    public void SnapTo(Element target)
    {
        // The list knows where the item would be seen; it is asked before it moves.
        var before = scroll.Scrolled;
        scroll.Show(target);
        var goal = scroll.Scrolled;
        scroll.Scrolled = before;
        scroll.IsUsable = false;
        scroll.AnimateScrolled(goal).Over(Duration).Then(() => scroll.IsUsable = true);
    }
}
