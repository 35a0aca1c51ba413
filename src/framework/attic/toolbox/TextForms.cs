using System.Globalization;
using Wicker.Tools;

namespace Wicker.Toolbox;

/// <summary>Writes speeds and times, and mends texts.</summary>
public static class TextForms
{
    public static string FormatCoinsSpeed(float speed) => StringHelper.ToIdleFormat(speed) + "/ SEC";

    /// <summary>Seconds as "59", "01:15", "01:01:40" or, with days, "01 01:01:01".</summary>
    public static string ToHumanTimeFormat(double seconds)
    {
        var time = TimeSpan.FromMilliseconds(Math.Round(seconds * 1000));
        return time.ToString(
            time.Days > 0 ? @"dd\ hh\:mm\:ss" : time.Hours > 0 ? @"hh\:mm\:ss" : time.Minutes > 0 ? @"mm\:ss" : "ss",
            CultureInfo.InvariantCulture);
    }

    /// <summary>Every word with a capital letter and a blank behind it.</summary>
    public static string? ToPascalCase(string? text)
    {
        if (text is null or { Length: < 2 })
        {
            return text?.ToUpper();
        }

        var words = text.ToLower().Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
        return string.Concat(words.Select(word => $"{char.ToUpper(word[0])}{word[1..]} "));
    }

    /// <summary>Takes a name of the code apart: "RubyMine" becomes "Ruby Mine".</summary>
    public static string AddSpaceBetweenCapitalLetters(string text) => string.Concat(
        text.Select(static (letter, i) => i > 0 && char.IsUpper(letter) ? $" {letter}" : $"{letter}"));
}
