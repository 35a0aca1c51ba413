using SkiaSharp;

namespace Shaftwell.Ui;

/// <summary>A cloud of four balls on a flat base.</summary>
internal sealed record CloudLook : Look
{
    // Where the balls lie and how large they are, in parts of the cloud's width.
    private static readonly (float X, float Y, float Radius)[] Balls =
        [(0.16f, 0.41f, 0.155f), (0.35f, 0.31f, 0.21f), (0.58f, 0.27f, 0.25f), (0.81f, 0.39f, 0.175f)];

    public override void Paint(SKCanvas canvas, SKSize size)
    {
        var unit = size.Width;
        using var paint = new SKPaint { IsAntialias = true };

        foreach (var (colour, drop) in (ReadOnlySpan<(uint, float)>)[(0xFFA9D4FF, 0.03f), (0xFFFFFFFF, 0)])
        {
            paint.Color = new SKColor(colour);

            foreach (var (x, y, radius) in Balls)
            {
                canvas.DrawCircle(x * unit, (y + drop) * unit, radius * unit, paint);
            }

            var foot = SKRect.Create(0, (0.38f + drop) * unit, unit, 0.18f * unit);
            canvas.DrawRoundRect(foot, foot.Height / 2, foot.Height / 2, paint);
        }
    }
}
