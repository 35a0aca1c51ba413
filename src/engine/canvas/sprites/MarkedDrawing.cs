/*
 * Paints two drawings on one canvas, each between its own Save and Restore, so the first one's
 * scale never reaches the second.
 */
using System.Numerics;
using SkiaSharp;

namespace Engine.Canvas;

/// <summary>A sprite with a smaller one in its lower right corner.</summary>
internal sealed class MarkedDrawing(ISpriteDrawing main, ISpriteDrawing mark) : ISpriteDrawing
{
    private const float MainSize = 0.9f;
    private const float MarkSize = 0.5f;

    public Vector2 Size => main.Size;

    public void Paint(SKCanvas canvas)
    {
        canvas.Save();
        canvas.Scale(MainSize);
        main.Paint(canvas);
        canvas.Restore();

        canvas.Save();
        // Half the main width: 128 over a mark of 64 gives 1.
        var scale = MarkSize * Size.X / mark.Size.X;
        canvas.Translate(Size.X - mark.Size.X * scale, Size.Y - mark.Size.Y * scale);
        canvas.Scale(scale);
        mark.Paint(canvas);
        canvas.Restore();
    }
}
