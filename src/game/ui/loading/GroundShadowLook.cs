/*
 * Paints a blurred oval that fills the size it is given.
 */
using SkiaSharp;

namespace Shaftwell.Ui;

/// <summary>The round shadow of whatever stands on the ground.</summary>
internal sealed record GroundShadowLook(Colour Colour, float Blur) : Look
{
    public override float Detail => 0.5f;

    /// <summary>
    /// The soft edge reaches past the oval, so this grows with the blur: 50 for a Blur of 20.
    /// </summary>
    public override Edges Overflow => 2.5f * Blur;

    public override void Paint(SKCanvas canvas, SKSize size)
    {
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, Blur);
        using var paint = new SKPaint { IsAntialias = true, Color = Colour.ToSkia(), MaskFilter = blur };
        canvas.DrawOval(SKRect.Create(size), paint);
    }
}
