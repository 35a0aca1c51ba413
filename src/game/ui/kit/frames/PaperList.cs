using SkiaSharp;

namespace Shaftwell.Ui;

/// <summary>A list on the paper. Where it goes on, the paper closes softly over it.</summary>
public class PaperList : ScrollView
{
    /// <summary>More would make the last row look as if it were not for sale.</summary>
    protected const float FadeHeight = 24;

    private readonly Graphic above = new()
    {
        Look = new PaperFade(0xFFF4DC, IsAbove: true), Anchor = Anchor.AcrossTop, Height = FadeHeight,
        TakesTaps = false,
    };

    private readonly Graphic below = new()
    {
        Look = new PaperFade(0xFBE8C6, IsAbove: false), Anchor = Anchor.AcrossBottom, Height = FadeHeight,
        TakesTaps = false,
    };

    public PaperList()
        : this(new Column { Spacing = 12, Padding = new Edges(4, 6, 4, 20) })
    {
    }

    protected PaperList(Column content)
        : base(content)
    {
        Add(above);
        Add(below);
        Add(new MoreBelow(this));
        Moved.Add(Refresh);
    }

    /// <summary>Glides there, so that whoever reads does not lose his place.</summary>
    public void ShowWhole(Element part)
    {
        Velocity = Vector2.Zero;
        Glide(FindWayTo(part, FadeHeight));
    }

    protected override void PlaceChildren()
    {
        base.PlaceChildren();
        Refresh();
    }

    private void Refresh()
    {
        Close(above, Content.Offset.Y);
        Close(below, Content.ActualSize.Y - ActualSize.Y - Content.Offset.Y);
    }

    /// <summary>It covers no more than what lies beyond the edge, or the first row would pale as soon as the list moves.</summary>
    private static void Close(Graphic paper, float hidden) =>
        paper.Scale = new Vector3(1, Math.Clamp(hidden / FadeHeight, 0, 1), 1);

    private sealed record PaperFade(Colour Paper, bool IsAbove) : Look
    {
        public override float EndsFor(float height) => 1;

        public override void Paint(SKCanvas canvas, SKSize size)
        {
            var (top, bottom) = IsAbove ? (1f, 0f) : (0f, 1f);
            canvas.Fill(SKRect.Create(size), 0, new Fade(Paper.WithAlpha(top), Paper.WithAlpha(bottom)));
        }
    }
}
