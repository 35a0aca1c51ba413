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
    public static void Take(Host host, string path)
    {
        using var bitmap = Draw(host);
        Save(bitmap, path);
    }

    public static void Save(SKBitmap bitmap, string path)
    {
        using var file = File.Create(path);
        bitmap.Encode(file, SKEncodedImageFormat.Png, 100);
    }

    /// <param name="host">Whose canvas is shown.</param>
    /// <param name="background">A picture to lay behind it.</param>
    public static SKBitmap Draw(Host host, string? background = null)
    {
        using var painter = new CanvasPainter(host);
        var bitmap = new SKBitmap(host.Screen.Width, host.Screen.Height);
        using var surface = SKSurface.Create(bitmap.Info, bitmap.GetPixels());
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
        surface.Flush();
        return bitmap;
    }
}
