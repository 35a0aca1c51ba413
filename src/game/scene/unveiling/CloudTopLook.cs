using SkiaSharp;

namespace Shaftwell.Scene;

/// <summary>A cloud as one sees it from above: balls all around, with a little shadow below them.</summary>
internal sealed record CloudTopLook : Look
{
    private const int Balls = 9;

    /// <summary>Of the cloud's size.</summary>
    private const float ShadowDrop = 0.04f;

    // Of half the cloud's size: where the balls lie, and how large they are in turn.
    private const float Ring = 0.62f;
    private static readonly float[] Radii = [0.38f, 0.3f, 0.34f];

    public override float Detail => 0.5f;

    public override void Paint(SKCanvas canvas, SKSize size)
    {
        using var paint = new SKPaint { IsAntialias = true };
        canvas.Scale(size.Width / 2, size.Height / 2);
        canvas.Translate(1, 1 - ShadowDrop);

        foreach (var (colour, drop) in (ReadOnlySpan<(uint, float)>)[(0xFFC4E0FA, 2 * ShadowDrop), (0xFFFFFFFF, 0)])
        {
            paint.Color = new SKColor(colour);
            canvas.DrawCircle(0, drop, Ring + 0.14f, paint);

            for (var i = 0; i < Balls; i++)
            {
                var (y, x) = MathF.SinCos(i * MathF.Tau / Balls);
                canvas.DrawCircle(x * Ring, (y * Ring) + drop, Radii[i % Radii.Length], paint);
            }
        }
    }
}
