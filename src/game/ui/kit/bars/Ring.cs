/*
 * Draws progress as a ring in 48 steps. Setting Value rounds it to a step and picks the look for
 * it from a list made once for all rings. A look paints from its step alone, so rings at the same
 * step share one.
 */
using SkiaSharp;

namespace Shaftwell.Ui;

/// <summary>A ring that fills clockwise, such as over a lorry that is being loaded.</summary>
public sealed class Ring : Graphic
{
    /// <summary>All rings together need no more pictures than this.</summary>
    private const int Steps = 48;

    private static readonly RingLook[] Looks = [.. Enumerable.Range(0, Steps + 1).Select(static step => new RingLook(step))];

    public Ring()
    {
        Size = new(84);
        TakesTaps = false;
        Look = Looks[0];
    }

    /// <summary>From 0 to 1.</summary>
    public float Value
    {
        get;
        set
        {
            field = value;
            // Half way gives step 24 and 1 gives step 48, hence the Steps + 1 looks. The clamp
            // keeps the index within them, while Value itself stays as it was set.
            var step = (int)MathF.Round(Math.Clamp(value, 0, 1) * Steps);

            if (Look is RingLook shown && shown.Step != step)
            {
                Look = Looks[step];
            }
        }
    }

    private sealed record RingLook(int Step) : Look
    {
        private static readonly Colour Groove = 0x31427E;

        public override Edges Overflow => new(12, 6, 12, 18);

        public override void Paint(SKCanvas canvas, SKSize size)
        {
            var all = SKRect.Create(size);
            canvas.Blur(all with { Top = 6, Bottom = size.Height + 6 }, size.Width, Inks.Ink.WithAlpha(0.35f), 5);
            canvas.Fill(all, size.Width / 2, Inks.Ink);
            var groove = all.Grow(-5);
            canvas.Fill(groove, groove.Width / 2, Groove);

            if (Step > 0)
            {
                using var builder = new SKPathBuilder();
                builder.MoveTo(groove.MidX, groove.MidY);
                // From the top, clockwise: step 12 sweeps 90 degrees. The full ring stops at
                // 359.9, since Skia takes a sweep of 360 as none.
                builder.ArcTo(groove, -90, MathF.Min(359.9f, Step * 360f / Steps), false);
                builder.Close();
                using var path = builder.Detach();
                using var shader = Brushes.Down(groove, new Fade(0xC8FF7A, 0x6BD63A));
                using var paint = new SKPaint { IsAntialias = true, Shader = shader };
                canvas.DrawPath(path, paint);
            }

            // Covers the middle of the wedge, which leaves a ring of it.
            var hub = all.Grow(-size.Width * 0.24f);
            canvas.Fill(hub, hub.Width / 2, Inks.Ink);
            canvas.Fill(hub.Grow(-4), hub.Width / 2 - 4, new Fade(0xFFFFFF, 0xE4EAF6));
        }
    }
}
