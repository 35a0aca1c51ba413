namespace Shaftwell.Ui;

/// <summary>Glides to an item of a list. Meanwhile the player cannot move it.</summary>
public sealed class AutoScroller(ScrollView scroll) : Component
{
    private const double Duration = 0.35;

    public bool IsScrolling => !scroll.IsUsable;

    /// <summary>Where the list stands when an item begins at its upper edge, as far as it goes.</summary>
    public float PlaceOf(Element item)
    {
        var range = scroll.Content.ActualSize.Y - scroll.ActualSize.Y;
        var above = -item.Position.Y - (item.ActualSize.Y * (1 - item.Pivot.Y));
        return range <= 0 ? 1 : Math.Clamp(1 - (above / range), 0, 1);
    }

    public void SnapTo(Element target)
    {
        scroll.LayOut();
        scroll.Velocity = Vector2.Zero;
        scroll.IsUsable = false;
        scroll.AnimateScrolled(PlaceOf(target)).Over(Duration).Then(() => scroll.IsUsable = true);
    }
}
