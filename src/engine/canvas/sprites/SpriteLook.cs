using SkiaSharp;

namespace Engine.Canvas;

/// <summary>A sprite, as large as its box allows.</summary>
/// <param name="Book">Where it is found.</param>
/// <param name="Sprite">What is shown.</param>
/// <param name="Edge">The width of the ink edge around it, for pictures that have none of their own.</param>
/// <param name="Beyond">How far the drawing reaches beyond its own box.</param>
internal sealed record SpriteLook(SpriteBook Book, Sprite Sprite, float Edge, Edges Beyond) : Look
{
    private const float SmallHeight = 64;

    private static readonly SKColor Ink = new(0xFF1B2340);

    public override Edges Overflow => Edge > 0 ? new Edges(Edge, Edge, Edge, Edge + EdgeDrop) : Beyond;

    /// <summary>How much heavier the edge is below.</summary>
    private float EdgeDrop => Edge * 0.6f;

    /// <summary>Reading a drawing takes long, showing one that is known does not.</summary>
    public override bool IsQuickFor(float height) => height <= SmallHeight && Edge == 0 && Book.Knows(Sprite);

    public override void Paint(SKCanvas canvas, SKSize size)
    {
        if (Edge > 0)
        {
            using var wide = SKImageFilter.CreateDilate(Edge, Edge);
            using var dark = SKColorFilter.CreateBlendMode(Ink, SKBlendMode.SrcIn);
            using var paint = new SKPaint { ImageFilter = wide, ColorFilter = dark };

            foreach (var drop in (ReadOnlySpan<float>)[EdgeDrop, 0])
            {
                canvas.SaveLayer(paint);
                Book.Paint(canvas, Sprite, SKRect.Create(0, drop, size.Width, size.Height));
                canvas.Restore();
            }
        }

        Book.Paint(canvas, Sprite, SKRect.Create(size));
    }
}
