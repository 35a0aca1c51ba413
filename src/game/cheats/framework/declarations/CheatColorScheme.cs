using System.Drawing;

namespace Shaftwell.Cheats;

public enum CheatColorSchemes
{
    None = 0,
    Custom = 1,
    RedAndWhite = 2,
    BlueAndWhite = 3,
    GreenAndWhite = 4,
    OrangeAndBlack = 5,
}

/// <param name="PrimaryColor">Of what is pressed.</param>
/// <param name="SecondaryColor">Of what is written on it.</param>
public sealed record CheatColorSchemeSettings(Colour PrimaryColor, Colour SecondaryColor);

/// <summary>Lets a page or an entry stand out.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Method)]
public sealed class CheatColorScheme : Attribute
{
    public CheatColorScheme(CheatColorSchemes scheme) => Scheme = scheme;

    /// <summary>Takes two colours as web pages write them, such as "#FF8020" or "orange".</summary>
    public CheatColorScheme(string primary, string secondary)
    {
        Scheme = CheatColorSchemes.Custom;
        Settings = new CheatColorSchemeSettings(Parse(primary, 0xFF00FF), Parse(secondary, Colour.White));
    }

    public CheatColorSchemes Scheme { get; }

    /// <summary>The colours of a scheme of one's own.</summary>
    public CheatColorSchemeSettings? Settings { get; }

    /// <summary>The colours, if the scheme has any.</summary>
    public CheatColorSchemeSettings? Resolve()
    {
        var settings = Scheme switch
        {
            CheatColorSchemes.Custom => Settings,
            CheatColorSchemes.RedAndWhite => new CheatColorSchemeSettings(CheatColors.Red, CheatColors.White),
            CheatColorSchemes.BlueAndWhite => new CheatColorSchemeSettings(CheatColors.Blue, CheatColors.White),
            CheatColorSchemes.GreenAndWhite => new CheatColorSchemeSettings(CheatColors.Green, CheatColors.Black),
            CheatColorSchemes.OrangeAndBlack => new CheatColorSchemeSettings(CheatColors.Orange, CheatColors.Black),
            _ => null,
        };

        if (settings == null)
        {
            Journal.Warning($"Couldn't find cheat color scheme settings for {Scheme}");
        }

        return settings;
    }

    private static Colour Parse(string text, Colour otherwise)
    {
        try
        {
            return ColorTranslator.FromHtml(text) is { IsEmpty: false } found
                ? ((Colour)(found.ToArgb() & 0xFFFFFF)).WithAlpha(found.A / 255f)
                : throw new FormatException();
        }
        catch (Exception exception) when (exception is ArgumentException or FormatException)
        {
            Journal.Warning($"Couldn't parse cheat color {otherwise}");
            return otherwise;
        }
    }
}

/// <summary>The colours of all schemes.</summary>
public static class CheatColors
{
    public static readonly Colour White = Colour.White;
    public static readonly Colour Black = new(0.196f, 0.196f, 0.196f);
    public static readonly Colour Red = new(1, 0.2f, 0.3f);
    public static readonly Colour Blue = new(0.2f, 0.8f, 0.95f);
    public static readonly Colour Green = new(0.2f, 0.95f, 0.52f);
    public static readonly Colour Orange = new(1, 0.5f, 0.125f);
}
