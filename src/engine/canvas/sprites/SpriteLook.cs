using SkiaSharp;

namespace Engine.Canvas;

/// <summary>A sprite, as large as its box allows.</summary>
internal sealed record SpriteLook(SpriteBook Book, Sprite Sprite, bool IsGrey, float Sweep, Edges Beyond) : Look
{
    /// <summary>Keeps the shades, a little lighter and cooler.</summary>
    private static readonly float[] Grey =
    [
        0.25f, 0.5f, 0.12f, 0, 0.12f,
        0.25f, 0.5f, 0.12f, 0, 0.13f,
        0.25f, 0.5f, 0.14f, 0, 0.17f,
        0, 0, 0, 1, 0,
    ];

    public override Edges Overflow => Beyond;

    public override void Paint(SKCanvas canvas, SKSize size)
    {
        if (Sweep < 1)
        {
            using var sector = new SKPathBuilder();
            var reach = size.Width + size.Height;
            var middle = new SKPoint(size.Width / 2, size.Height / 2);
            sector.MoveTo(middle);
            var around = SKRect.Create(middle.X - reach, middle.Y - reach, 2 * reach, 2 * reach);
            sector.ArcTo(around, -90, Sweep * 360, false);
            sector.Close();
            using var path = sector.Detach();
            canvas.ClipPath(path, SKClipOperation.Intersect, true);
        }

        using var filter = IsGrey ? SKColorFilter.CreateColorMatrix(Grey) : null;
        using var paint = new SKPaint { ColorFilter = filter };

        if (IsGrey)
        {
            canvas.SaveLayer(paint);
        }

        Book.Paint(canvas, Sprite, SKRect.Create(size));

        if (IsGrey)
        {
            canvas.Restore();
        }
    }
}
