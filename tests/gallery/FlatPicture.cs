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

    /// <param name="host">Whose canvas is shown, in the size of its screen.</param>
    /// <param name="path">The file to write.</param>
    /// <param name="background">A picture to lay behind it.</param>
    public static void Take(Host host, string path, string? background = null)
    {
        using var painter = new CanvasPainter(host);
        using var surface = SKSurface.Create(new SKImageInfo(host.Screen.Width, host.Screen.Height));
        surface.Canvas.Clear(Ground);

        if (background != null)
        {
            using var behind = SKImage.FromEncodedData(background);
            surface.Canvas.DrawImage(
                behind,
                SKRect.Create(host.Screen.Width, host.Screen.Height),
                new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        }

        CanvasPrinter.Print(painter.Paint(), surface);
        using var image = surface.Snapshot();
        using var data = image.Encode(SKEncodedImageFormat.Png, 100);
        using var file = File.Create(path);
        data.SaveTo(file);
    }
}
