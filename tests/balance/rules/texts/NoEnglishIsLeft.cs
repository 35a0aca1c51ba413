using System.Text.RegularExpressions;
using Shaftwell.Ui;

namespace Balance.Rules;

/// <summary>Nothing was forgotten when the texts were translated.</summary>
public sealed partial class NoEnglishIsLeft : IRule
{
    private static readonly string[] OwnScripts = ["ru", "zh-Hant", "zh-Hans", "ko", "ja"];

    /// <summary>Names that no language has letters of its own for.</summary>
    private static readonly string[] Names = ["OK", "Shaftwell", "OpenGL"];

    /// <summary>What some languages really say as English does.</summary>
    private static readonly HashSet<string> Shared =
    [
        "OK", "Auto", "Booster", "Boosters", "Drone", "Drone {0}", "Dumper", "Dumper {0}", "Gold", "Level", "Level {0}", "Manager",
        "Max", "Max!", "Maximum", "Mine", "Mines", "Mission {0}", "Missions", "Monument", "Offline", "Packs", "Privacy", "Rare", "Rosa", "Shop",
        "Tanker", "Tanker {0}", "Tanks", "Vibration",
        "min", "/ min", "+{0} / min",
    ];

    public IEnumerable<string> FindFaults(Book book)
    {
        var english = new TextBook(Language.English);

        foreach (var language in Language.All.Where(language => language != Language.English))
        {
            var texts = new TextBook(language);
            var isOwnScript = OwnScripts.Contains(language.Code);

            foreach (var key in english.Keys.Where(key => texts.Find(key) != null))
            {
                var text = texts.Find(key)!;
                var isForgotten = isOwnScript
                    ? LatinWord().Matches(text).Any(static word => !Names.Contains(word.Value))
                    : text == english.Find(key) && LatinWord().IsMatch(text) && !IsTheSame(key, text);

                if (isForgotten)
                {
                    yield return $"{language.Name}, {key}: translate \"{text}\", or add it to the shared words";
                }
            }
        }
    }

    private static bool IsTheSame(string key, string text) => key.StartsWith("ManagerName/") || Shared.Contains(text);

    [GeneratedRegex("[A-Za-z]{2,}")]
    private static partial Regex LatinWord();
}
