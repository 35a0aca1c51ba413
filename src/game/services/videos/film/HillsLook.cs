using Shaftwell.Ui;
using SkiaSharp;

namespace Shaftwell.Services;

/// <summary>What lies behind the grass: sky, clouds and far hills.</summary>
internal sealed record HillsLook : Look
{
    /// <summary>How far it reaches down behind the grass.</summary>
    public const float Below = 60;

    public override void Paint(SKCanvas canvas, SKSize box)
    {
        var (width, ground) = (box.Width, box.Height - Below);
        canvas.Fill(SKRect.Create(width, ground + 60), 0, new Fade(0x4FB6F5, 0xC9F0FF));
        using var paint = new SKPaint { IsAntialias = true, Color = Colour.White.WithAlpha(0.85f).ToSkia() };

        foreach (var (x, y, size) in (ReadOnlySpan<(float, float, float)>)[(0.18f, 0.48f, 1), (0.65f, 0.33f, 0.8f)])
        {
            var middle = new SKPoint(x * width, y * ground);
            canvas.DrawCircle(middle, 46 * size, paint);
            canvas.DrawCircle(middle + new SKSize(-46 * size, 14 * size), 34 * size, paint);
            canvas.DrawCircle(middle + new SKSize(50 * size, 18 * size), 32 * size, paint);
        }

        paint.Color = ((Colour)0x58A848).ToSkia();
        canvas.DrawOval(width * 0.17f, ground + 32, width * 0.4f, 70, paint);
        canvas.DrawOval(width * 0.83f, ground + 36, width * 0.43f, 84, paint);
    }
}
