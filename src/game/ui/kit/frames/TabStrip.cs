using Engine.Canvas;

namespace Shaftwell.Ui;

/// <summary>The tabs of a window, one of which is chosen.</summary>
public sealed class TabStrip : Row
{
    public TabStrip()
    {
        Spacing = 10;
        Across = Placing.End;
    }

    internal ToggleGroup Group { get; } = new();
}
