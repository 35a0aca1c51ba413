using Engine;
using SkiaSharp;

namespace Gallery;

/// <summary>Pictures at several seconds, side by side, to see how something moves.</summary>
internal static class Strip
{
    private const int Gap = 4;
    private const int MostColumns = 4;
    private const double Step = 0.02;

    /// <summary>One picture, or several if moments were asked for.</summary>
    public static SKBitmap TakeIfAsked(Host host, IReadOnlyList<double> seconds, Func<SKBitmap> take) =>
        seconds.Count > 0 ? Take(host, seconds, take) : take();

    /// <param name="host">The game; it goes on meanwhile.</param>
    /// <param name="seconds">When to take a picture, counted from now.</param>
    /// <param name="take">Takes the picture of the moment.</param>
    private static SKBitmap Take(Host host, IReadOnlyList<double> seconds, Func<SKBitmap> take)
    {
        var (width, height) = (host.Screen.Width + Gap, host.Screen.Height + Gap);
        var columns = Math.Min(seconds.Count, seconds.Count > MostColumns && seconds.Count % 3 == 0 ? 3 : MostColumns);
        var rows = (seconds.Count + columns - 1) / columns;
        var sheet = new SKBitmap((width * columns) - Gap, (height * rows) - Gap);
        using var canvas = new SKCanvas(sheet);
        using var font = new SKFont(SKTypeface.Default, 17);
        using var ink = new SKPaint { Color = SKColors.White, IsAntialias = true };
        using var shade = new SKPaint { Color = new SKColor(0, 0, 0, 140) };
        canvas.Clear(SKColors.White);
        var start = host.Clock.Time;

        foreach (var (i, second) in seconds.Index())
        {
            while (host.Clock.Time < start + second)
            {
                host.Step(Step);
            }

            using var frame = take();
            var (x, y) = (i % columns * width, i / columns * height);
            canvas.DrawBitmap(frame, x, y, new SKSamplingOptions());
            canvas.DrawRect(x, y + frame.Height - 24, 62, 24, shade);
            canvas.DrawText($"{second:0.0} s", x + 6, y + frame.Height - 6, SKTextAlign.Left, font, ink);
        }

        canvas.Flush();
        return sheet;
    }
}
