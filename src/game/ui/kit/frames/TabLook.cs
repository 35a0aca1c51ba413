using SkiaSharp;

namespace Shaftwell.Ui;

/// <summary>A tab that stands behind the paper or, if it is chosen, is a part of it.</summary>
internal sealed record TabLook(bool IsChosen) : Look
{
    /// <summary>Far enough to hide the paper's edge, and no further: a lesson shows tabs before all else, also before what is written there.</summary>
    private const float RunsIn = 16;

    /// <summary>Its lower corners would lie there.</summary>
    private const float Corners = 34;

    private static readonly Colour Edge = 0x1F3480;

    public override Edges Overflow => new(4, 4, 4, IsChosen ? RunsIn : 0);

    public override float EndsFor(float height) => 40;

    public override void Paint(SKCanvas canvas, SKSize size)
    {
        var box = SKRect.Create(size);

        if (IsChosen)
        {
            canvas.Fill(box.Grow(4) with { Bottom = size.Height + 2 }, 30, Edge);
            canvas.ClipRect(box with { Bottom = size.Height + RunsIn });
            canvas.Fill(box with { Bottom = size.Height + Corners }, 28, new Fade(0xFFFFFF, 0xFFF8E8));
            return;
        }

        canvas.ClipRect(box.Grow(4) with { Bottom = size.Height - 4 });
        canvas.Fill(box.Grow(4) with { Bottom = size.Height + Corners }, 30, Edge);
        canvas.Fill(box with { Bottom = size.Height + Corners }, 26, new Fade(0x3F68D0, 0x2B4BA6));
    }
}
