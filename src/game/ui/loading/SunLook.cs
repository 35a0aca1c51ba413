using SkiaSharp;

namespace Shaftwell.Ui;

/// <summary>The morning sun with its rays.</summary>
internal sealed record SunLook : Look
{
    private const int Count = 18;

    public override float Detail => 0.5f;

    public override void Paint(SKCanvas canvas, SKSize size)
    {
        var centre = new SKPoint(size.Width / 2, size.Height / 2);
        var reach = size.Width / 2;
        Colour light = 0xFFF2B0;
        using var paint = new SKPaint { IsAntialias = true };
        using var rays = Brushes.Rays(centre, reach, Count);

        using (var fade = SKShader.CreateRadialGradient(
            centre,
            reach,
            [light.WithAlpha(0.5f).ToSkia(), light.WithAlpha(0.28f).ToSkia(), light.WithAlpha(0).ToSkia()],
            [0, 0.4f, 1],
            SKShaderTileMode.Clamp))
        {
            paint.Shader = fade;
            canvas.DrawPath(rays, paint);
        }

        using var glow = Brushes.Outwards(centre, reach / 2, ((Colour)0xFFE58A).WithAlpha(0.95f));
        paint.Shader = glow;
        canvas.DrawCircle(centre, reach / 2, paint);
    }
}
