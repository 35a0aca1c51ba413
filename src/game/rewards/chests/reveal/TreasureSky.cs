using Shaftwell.Ui;
using SkiaSharp;

namespace Shaftwell.Rewards;

/// <summary>A sky that glows behind something, with the first stars: it makes everything before it look precious.</summary>
internal sealed record TreasureSky : Look
{
    public static readonly TreasureSky Evening = new()
    {
        Height = 0.74f, Glow = [0xFFB063, 0xEE7A4C, 0xBC4358, 0x6E2070, 0x2E165E],
    };

    public static readonly TreasureSky Night = new() { Height = 0.42f, Glow = [0xB05CFF, 0x5A2BC0, 0x2A1B74, 0x191447] };

    /// <summary>Its colour far from the light.</summary>
    public Colour Edge => Glow[^1];

    private const float Reach = 0.74f;
    private const int StarCount = 34;

    public override float Detail => 0.5f;

    /// <summary>From the middle of the light outwards.</summary>
    private Colour[] Glow { get; init; } = [];

    /// <summary>Where the light is, counted from above.</summary>
    private float Height { get; init; }

    public override void Paint(SKCanvas canvas, SKSize size)
    {
        var centre = new SKPoint(size.Width / 2, size.Height * Height);
        using var shader = SKShader.CreateRadialGradient(
            centre, size.Height * Reach, Array.ConvertAll(Glow, colour => colour.ToSkia()), SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, Shader = shader };
        canvas.DrawRect(SKRect.Create(size), paint);
        paint.Shader = null;

        // Spread by the golden ratio: without order, yet never in a heap.
        for (var i = 0; i < StarCount; i++)
        {
            var x = size.Width * (i * 0.618034f % 1);
            var y = size.Height * 0.66f * (i + 0.5f) / StarCount;
            paint.Color = Colour.White.WithAlpha(0.25f + (0.12f * (i % 4))).ToSkia();
            Sparkle.Paint(canvas, paint, new SKPoint(x, y), 5 + (5 * (i * 7 % 4)));
        }
    }
}
