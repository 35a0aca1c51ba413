using SkiaSharp;

namespace Engine.Canvas;

/// <summary>Any look without its colours: the shades stay, a little lighter and cooler.</summary>
internal sealed record GreyLook(Look Inner) : Look
{
    private static readonly float[] Shades =
    [
        0.25f, 0.5f, 0.12f, 0, 0.12f,
        0.25f, 0.5f, 0.12f, 0, 0.13f,
        0.25f, 0.5f, 0.14f, 0, 0.17f,
        0, 0, 0, 1, 0,
    ];

    public override Edges Overflow => Inner.Overflow;

    public override float Detail => Inner.Detail;

    public override float EndsFor(float height) => Inner.EndsFor(height);

    public override void Paint(SKCanvas canvas, SKSize size)
    {
        using var filter = SKColorFilter.CreateColorMatrix(Shades);
        using var paint = new SKPaint { ColorFilter = filter };
        canvas.SaveLayer(paint);
        Inner.Paint(canvas, size);
        canvas.Restore();
    }
}
