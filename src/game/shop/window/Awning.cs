using Shaftwell.Ui;
using SkiaSharp;

namespace Shaftwell.Shop;

/// <summary>The striped roof over the counter of a shop.</summary>
internal sealed record Awning : Look
{
    public const float Height = 214;

    private const float StripeWidth = 120;

    private static readonly Fade Red = new(0xFF8A6C, 0xE8343F);
    private static readonly Fade White = new(0xFFFFFF, 0xF0E6EE);
    private static readonly Colour Shadow = 0x7A4A14;
    private static readonly Colour Dusk = 0x7A1030;

    public override Edges Overflow => new(6, 0, 6, 50);

    public override void Paint(SKCanvas canvas, SKSize size)
    {
        // Both ends are red, however wide the screen is.
        var count = (2 * (int)(size.Width / StripeWidth / 2)) + 1;
        var width = size.Width / count;

        for (var i = 0; i < count; i++)
        {
            var shadow = new SKRect(i * width, -width, (i + 1) * width, size.Height + 16);
            canvas.Blur(shadow, width / 2, Shadow.WithAlpha(0.4f), 12);
        }

        for (var i = 0; i < count; i++)
        {
            var stripe = new SKRect(i * width, -width, (i + 1) * width, size.Height);
            canvas.Fill(stripe.Grow(3), (width / 2) + 3, Inks.Ink);
        }

        for (var i = 0; i < count; i++)
        {
            var stripe = new SKRect(i * width, -width, (i + 1) * width, size.Height);
            canvas.Fill(stripe.Grow(-2.5f), (width / 2) - 3, i % 2 == 0 ? Red : White);
        }

        var above = new SKRect(0, 0, size.Width, size.Height * 0.45f);
        canvas.Fill(above, 0, new Fade(Dusk.WithAlpha(0.22f), Dusk.WithAlpha(0)));
    }
}
