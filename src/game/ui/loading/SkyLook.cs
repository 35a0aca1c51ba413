/*
 * Fills the canvas with four colours that run from the top down to the horizon, 76 below the
 * middle.
 */
using SkiaSharp;

namespace Shaftwell.Ui;

/// <summary>A sky that grows warm towards the horizon.</summary>
internal sealed record SkyLook : Look
{
    public override float Detail => 0.1f;

    public override void Paint(SKCanvas canvas, SKSize size)
    {
        var horizon = size.Height / 2 - Road.Horizon;
        // Clamp carries the last colour on below the horizon, so the rectangle is filled to the
        // bottom.
        using var fade = SKShader.CreateLinearGradient(
            default,
            new SKPoint(0, horizon),
            [new SKColor(0xFF2C7BE8), new SKColor(0xFF5FC0FF), new SKColor(0xFFBDEBFF), new SKColor(0xFFFFE9B0)],
            [0, 0.42f, 0.74f, 1],
            SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = fade };
        canvas.DrawRect(0, 0, size.Width, size.Height, paint);
    }
}
