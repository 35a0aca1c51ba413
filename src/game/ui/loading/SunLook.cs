/*
 * Shapes 18 rays around the middle and lets them shine in two colours.
 */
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
        // The width alone sets how large the sun is; the height only moves its centre.
        var reach = size.Width / 2;
        using var rays = Brushes.Rays(centre, reach, Count);
        canvas.Shine(rays, centre, reach, ((Colour)0xFFF2B0).WithAlpha(0.5f), ((Colour)0xFFE58A).WithAlpha(0.95f));
    }
}
