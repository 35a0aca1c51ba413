using Engine;

namespace Wicker.Toolbox;

/// <summary>Writes colours as texts do.</summary>
public static class ColorHelper
{
    /// <summary>Such as "#FF8000"; how clear it is does not show.</summary>
    public static string ToHex(Colour colour) => $"#{Convert(colour.Red)}{Convert(colour.Green)}{Convert(colour.Blue)}";

    /// <summary>The tag behind which a text has the colour.</summary>
    public static string ToTag(Colour colour) => $"<{ToHex(colour)}>";

    private static string Convert(float share) => ((int)(share * 255)).ToString("X2");
}
