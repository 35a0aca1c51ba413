using SkiaSharp;

namespace Engine.Canvas;

/// <summary>What nobody can miss: stands where a picture is lacking.</summary>
internal sealed record MissingLook : Look
{
    public override void Paint(SKCanvas canvas, SKSize size)
    {
        using var paint = new SKPaint { Color = new SKColor(0xFFFF00C8) };
        canvas.DrawRect(0, 0, size.Width, size.Height, paint);
        paint.Color = SKColors.Black;
        canvas.DrawRect(0, 0, size.Width / 2, size.Height / 2, paint);
        canvas.DrawRect(size.Width / 2, size.Height / 2, size.Width / 2, size.Height / 2, paint);
    }
}
