namespace Shaftwell.Ui;

/// <summary>
/// A list that rests only where a row begins: none is cut at the upper edge, where its price says what it brings.
/// </summary>
public class RowList : PaperList
{
    /// <summary>
    /// How far the list has been moved when a row is the first to be seen. With the last of them, all below it are seen
    /// too.
    /// </summary>
    private readonly List<float> rests = [0];

    public RowList()
        : base(new Column { Spacing = 8, Padding = new Edges(4, FadeHeight) })
    {
    }

    protected override float Range => rests[^1];

    protected override float FindRest(float distance) => rests.MinBy(rest => MathF.Abs(rest - distance));

    protected override float FindWayTo(Element element, float margin = 0)
    {
        var way = base.FindWayTo(element, margin);
        return way < 0 ? way : rests.FirstOrDefault(rest => rest + 1 > Distance + way, Range) - Distance;
    }

    protected override void PlaceChildren()
    {
        base.PlaceChildren();
        var hidden = Content.ActualSize.Y - FadeHeight - ActualSize.Y;
        rests.RemoveRange(1, rests.Count - 1);

        foreach (var row in Content.Children.OfType<Element>().Where(static row => row.Active))
        {
            if (Range < hidden)
            {
                rests.Add(-row.Position.Y - (row.ActualSize.Y * (1 - row.Pivot.Y)) - FadeHeight);
            }
        }
    }
}
