using SkiaSharp;

namespace Shaftwell.Ui;

/// <summary>
/// An arrowhead at the lower edge of a list that goes on there without cutting a row: nothing else would tell so. It is so flat that it lies below the
/// words of the last row.
/// </summary>
internal sealed class MoreBelow(ScrollView list) : Component, IUpdate
{
    /// <summary>How much of a row has to be seen, and how much has to be hidden, before the player notices that it is cut.</summary>
    private const float Noticed = 10;

    private readonly Graphic arrowhead = new()
    {
        Look = new Arrowhead(), Anchor = Anchor.Bottom, Offset = new Vector2(0, 3), Size = new Vector2(44, 16), TakesTaps = false,
    };

    public void Update() => arrowhead.Active = EndsBetweenRows(Area.Of(list).Low.Y);

    protected override void Wake() => list.Add(arrowhead);

    private bool EndsBetweenRows(float edge)
    {
        Element? last = null;

        // It is asked in every frame.
        for (var i = 0; i < list.Content.Children.Count; i++)
        {
            if (list.Content.Children[i] is not Element { Active: true } row)
            {
                continue;
            }

            var area = Area.Of(row);

            if (area.Low.Y < edge - Noticed)
            {
                // The strip before the next tier says so itself, and its words stand where the arrowhead would be.
                return area.High.Y <= edge + Noticed && last is not HazardStripes;
            }

            last = row;
        }

        return false;
    }

    private sealed record Arrowhead : Look
    {
        private const float Edge = 6;

        private static readonly Colour Steel = 0x5B8CF0;

        public override Edges Overflow => new(Edge / 2, Edge / 2);

        public override void Paint(SKCanvas canvas, SKSize size)
        {
            using var shape = Brushes.Polygon(
                1, new SKPoint(0, 0), new SKPoint(size.Width, 0), new SKPoint(size.Width / 2, size.Height));
            canvas.FillEdged(shape, Steel, Edge);
        }
    }
}
