namespace Shaftwell.Ui;

/// <summary>The tabs of a window, one of which is chosen.</summary>
public sealed class TabStrip : Row
{
    private readonly ToggleGroup group = new();

    public TabStrip()
    {
        Spacing = 10;
        Across = Placing.End;
    }

    public void Add(TabToggleResizeable tab)
    {
        tab.Control.Group = group;
        base.Add(tab);
    }
}
