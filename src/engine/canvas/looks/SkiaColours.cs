/*
 * Turns float colour parts into Skia's bytes, clamped first so that none wraps round.
 */
using SkiaSharp;

namespace Engine.Canvas;

public static class SkiaColours
{
    public static SKColor ToSkia(this Colour colour) => new(
        Part(colour.Red), Part(colour.Green), Part(colour.Blue), Part(colour.Alpha));

    private static byte Part(float part) => (byte)MathF.Round(Math.Clamp(part, 0, 1) * 255);
}
