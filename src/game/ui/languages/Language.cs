using System.Globalization;


namespace Shaftwell.Ui;

/// <summary>A language that the game speaks.</summary>
/// <param name="Name">Its English name, which is also that of its file and what the player's choice is saved as.</param>
/// <param name="Code">How systems name it, and by what its letters are chosen.</param>
/// <param name="OwnName">What those who speak it call it.</param>
/// <param name="Comma">What stands before its decimals.</param>
public sealed record Language(string Name, string Code, string OwnName, string Comma = ".")
{
    public static readonly Language English = new("English", "en", "English");

    public static readonly IReadOnlyList<Language> All =
    [
        English,
        new("French", "fr", "Français", ","),
        new("Spanish", "es", "Español", ","),
        new("Portuguese (Brazil)", "pt", "Português (BR)", ","),
        new("German", "de", "Deutsch", ","),
        new("Italian", "it", "Italiano", ","),
        new("Turkish", "tr", "Türkçe", ","),
        new("Russian", "ru", "Русский", ","),
        new("Chinese Traditional", "zh-Hant", "繁體中文"),
        new("Chinese Simplified", "zh-Hans", "简体中文"),
        new("Korean", "ko", "한국어"),
        new("Japanese", "ja", "日本語"),
    ];

    /// <summary>How it writes numbers.</summary>
    public NumberFormatInfo Numbers { get; } = new() { NumberDecimalSeparator = Comma };

    /// <summary>The one that fits the player's system.</summary>
    public static Language OfSystem => ForSystem(Host.Current.SystemLanguage);

    public static Language? Named(string name) => All.FirstOrDefault(language => language.Name == name);

    /// <summary>The language that fits a system's setting best, such as "de-AT" or "zh-TW".</summary>
    public static Language ForSystem(string code)
    {
        var parts = code.ToLowerInvariant().Split('-');
        var name = parts[0] != "zh" ? parts[0]
            : parts.Contains("hant") || (!parts.Contains("hans") && parts[^1] is "tw" or "hk" or "mo") ? "zh-hant"
            : "zh-hans";
        return All.FirstOrDefault(language => name.Equals(language.Code, StringComparison.OrdinalIgnoreCase)) ?? English;
    }
}
