using Engine.Picture;
using SkiaSharp;

namespace Shaftwell.Scene;

/// <summary>The tool that digs: the ground below its object goes.</summary>
/// <param name="radius">How far around it, in pixels of the map that it clears.</param>
public sealed class RockDestroyer(int radius) : Component
{
    /// <summary>How wide the edge of a hole is, in pixels. Without one it would look sawn.</summary>
    public const float Softness = 9;

    /// <summary>What it clears at once: everything that isn't transparent here.</summary>
    public PixelMap Brush { get; } = MakeBrush(radius);

    private static PixelMap MakeBrush(int radius)
    {
        var side = (2 * radius) + 1;
        var brush = new PixelMap("brush", side, side);
        var pixels = new SKColor[side * side];

        for (var i = 0; i < pixels.Length; i++)
        {
            var (x, y) = ((i % side) - radius, (i / side) - radius);
            var inwards = radius - MathF.Sqrt((x * x) + (y * y));
            pixels[i] = SKColors.White.WithAlpha((byte)(255 * Math.Clamp(inwards / Softness, 0, 1)));
        }

        brush.Write(pixels);
        return brush;
    }
}
