using System.Collections.Concurrent;
using System.Text;
using SkiaSharp;

namespace Engine.Canvas;

/// <summary>
/// The typefaces that come with the game, and for all letters that they lack those of the system. They never change and
/// are shared by all games of the process.
/// </summary>
internal static class Fonts
{
    private static readonly Lazy<Face> Heavy = new(() => Read("OpenSans_Condensed-ExtraBold.ttf"));
    private static readonly Lazy<Face> Bold = new(() => Read("OpenSans_Condensed-Bold.ttf"));
    private static readonly ConcurrentDictionary<(string Family, bool IsHeavy), Face?> Families = [];
    private static readonly ConcurrentDictionary<int, Face?> Others = [];

    public static Face Own(bool isHeavy) => isHeavy ? Heavy.Value : Bold.Value;

    /// <summary>The typeface for a letter. Some languages write the same Chinese ones differently.</summary>
    public static Face For(Rune letter, bool isHeavy, string language)
    {
        var own = Own(isHeavy);

        if (own.Has(letter.Value) || Rune.IsWhiteSpace(letter))
        {
            return own;
        }

        var asian = Families.GetOrAdd((AsianFamily(language), isHeavy), static key => Find(key.Family, key.IsHeavy));
        return asian != null && asian.Has(letter.Value) ? asian : Others.GetOrAdd(letter.Value, FindAny) ?? own;
    }

    private static string AsianFamily(string language) => language switch
    {
        "ja" => "Noto Sans CJK JP",
        "ko" => "Noto Sans CJK KR",
        "zh-Hant" => "Noto Sans CJK TC",
        _ => "Noto Sans CJK SC",
    };

    private static Face? Find(string family, bool isHeavy)
    {
        var weight = isHeavy ? SKFontStyleWeight.Black : SKFontStyleWeight.Bold;
        using var style = new SKFontStyle(weight, SKFontStyleWidth.Normal, SKFontStyleSlant.Upright);
        var found = SKFontManager.Default.MatchFamily(family, style);
        return found?.FamilyName == family ? new Face(found) : null;
    }

    private static Face? FindAny(int letter) =>
        SKFontManager.Default.MatchCharacter(letter) is { } found ? new Face(found) : null;

    private static Face Read(string file)
    {
        var path = Path.Combine(AppContext.BaseDirectory, "fonts", file);
        return new Face(
            SKTypeface.FromFile(path) ?? throw new FileNotFoundException("The game's font is missing.", path));
    }
}
