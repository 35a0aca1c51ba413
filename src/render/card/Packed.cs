using Engine;

namespace Render.Card;

/// <summary>Numbers in the little room that corners have for them on the graphics card: a byte for each.</summary>
internal static class Packed
{
    public static uint Of(Colour colour) =>
        Share(colour.Red) | Share(colour.Green) << 8 | Share(colour.Blue) << 16 | Share(colour.Alpha) << 24;

    /// <summary>A number from 0 to 1.</summary>
    public static uint Share(float value) => (uint)(Math.Clamp(value, 0, 1) * 255 + 0.5f);

    /// <summary>A number from -1 to 1.</summary>
    public static uint Signed(float value) => (byte)(sbyte)MathF.Round(Math.Clamp(value, -1, 1) * 127);
}
