/*
 * Paints two rows of hills and then the meadow, from back to front. All three share one paint, so
 * each sets its own shader just before it draws. The horizon comes from Road, which keeps the land
 * in line with the road.
 */
using SkiaSharp;

namespace Shaftwell.Ui;

/// <summary>Far hills and the meadow before them.</summary>
internal sealed record MeadowLook : Look
{
    public override float Detail => 0.5f;

    public override void Paint(SKCanvas canvas, SKSize size)
    {
        var horizon = size.Height / 2 - Road.Horizon;
        canvas.Translate(size.Width / 2, 0);
        // The 10 to spare matches the step of the loop in Hill. Its last point may fall short of
        // this edge by less than one step, so the slanted end still lies outside the canvas.
        var half = size.Width / 2 + 10;
        using var paint = new SKPaint { IsAntialias = true };
        Hill(horizon - 56, 46, 0.006f, 4.2f, new Fade(0x9CCBE8, 0xBFE3EA));
        Hill(horizon - 24, 30, 0.008f, 2, new Fade(0x7CC78F, 0xA5DA8A));

        using var grass = SKShader.CreateLinearGradient(
            new SKPoint(0, horizon),
            new SKPoint(0, size.Height),
            [new SKColor(0xFFB9E070), new SKColor(0xFF93CB44), new SKColor(0xFF6CB136)],
            [0, 0.3f, 1],
            SKShaderTileMode.Clamp);
        paint.Shader = grass;
        canvas.DrawRect(-half, horizon, 2 * half, size.Height, paint);

        void Hill(float y, float height, float bends, float phase, Fade fade)
        {
            using var path = new SKPathBuilder();
            path.MoveTo(-half, size.Height);

            for (var x = -half; x <= half; x += 10)
            {
                var rise = MathF.Sin(x * bends + phase) + MathF.Sin(x * bends * 2.3f + phase * 2) / 2;
                path.LineTo(x, y - height * rise);
            }

            path.LineTo(half, size.Height);
            path.Close();
            using var shape = path.Detach();
            using var colours = Brushes.Down(SKRect.Create(0, y - height, 1, 260), fade);
            paint.Shader = colours;
            canvas.DrawPath(shape, paint);
        }
    }
}
