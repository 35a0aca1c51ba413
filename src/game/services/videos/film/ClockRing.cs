using SkiaSharp;

namespace Shaftwell.Services;

/// <summary>The golden ring of the film's clock. What is left of it is the time until the reward.</summary>
internal sealed class ClockRing : Graphic
{
    /// <summary>It needs no more pictures than this.</summary>
    private const int Steps = 72;

    public ClockRing()
    {
        Anchor = Anchor.Fill;
        TakesTaps = false;
        Left = 1;
    }

    /// <summary>From 1 to 0.</summary>
    public float Left
    {
        set => Look = new ArcLook((int)MathF.Round(value * Steps));
    }

    private sealed record ArcLook(int Step) : Look
    {
        private static readonly SKColor Gold = new(0xFFFFC93A);

        public override void Paint(SKCanvas canvas, SKSize size)
        {
            var width = size.Width * 0.086f;
            var ring = SKRect.Create(size);
            ring.Inflate(-size.Width * 0.136f, -size.Width * 0.136f);
            using var paint = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = width, Color = Gold };
            canvas.DrawArc(ring, -90, 360f * Step / Steps, false, paint);
        }
    }
}
