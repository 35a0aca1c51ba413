using SkiaSharp;

namespace Engine.Canvas;

/// <summary>A square with a round hole that touches its sides.</summary>
internal sealed record HoleLook : Look
{
    public override void Paint(SKCanvas canvas, SKSize size)
    {
        using var paint = new SKPaint { Color = SKColors.White };
        canvas.DrawRect(SKRect.Create(size), paint);
        paint.IsAntialias = true;
        paint.BlendMode = SKBlendMode.Clear;
        canvas.DrawOval(SKRect.Create(size), paint);
    }
}
