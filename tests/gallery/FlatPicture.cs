using Engine;
using Engine.Canvas;
using SkiaSharp;

namespace Gallery;

/// <summary>Takes the picture of a canvas without a display.</summary>
internal static class FlatPicture
{
    private static readonly SKColor Ground = new(0xFFB9D98A);

    /// <summary>Lets the canvas be seen once: some things begin only then.</summary>
    public static void Glance(Host host)
    {
        host.Step(0);
        using var painter = new CanvasPainter(host);
        painter.Paint();
    }

    public static void Take(Host host, Options options)
    {
        using var painter = new CanvasPainter(host);
        using var surface = SKSurface.Create(new SKImageInfo(options.Width, options.Height));
        surface.Canvas.Clear(Ground);

        if (options.Behind != null)
        {
            using var behind = SKImage.FromEncodedData(options.Behind);
            surface.Canvas.DrawImage(
                behind,
                SKRect.Create(options.Width, options.Height),
                new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        }

        CanvasPrinter.Print(painter.Paint(), surface);
        using var image = surface.Snapshot();
        using var data = image.Encode(SKEncodedImageFormat.Png, 100);
        using var file = File.Create(options.File);
        data.SaveTo(file);
    }
}
