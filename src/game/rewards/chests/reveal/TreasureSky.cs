using Engine;
using Engine.Canvas;
using Shaftwell.Ui;
using SkiaSharp;

namespace Shaftwell.Rewards;

/// <summary>An evening sky that glows from below, with the first stars: it makes everything before it look precious.</summary>
internal sealed record TreasureSky : Look
{
    private const int StarCount = 34;

    private static readonly Colour[] Glow = [0xFFB063, 0xEE7A4C, 0xBC4358, 0x6E2070, 0x2E165E];
    private static readonly float[] Steps = [0, 0.24f, 0.48f, 0.76f, 1];

    public override float Detail => 0.5f;

    public override void Paint(SKCanvas canvas, SKSize size)
    {
        var centre = new SKPoint(size.Width / 2, size.Height * 0.74f);
        using var shader = SKShader.CreateRadialGradient(
            centre, size.Height * 0.74f, Array.ConvertAll(Glow, colour => colour.ToSkia()), Steps, SKShaderTileMode.Clamp);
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
