using System.Text.RegularExpressions;
using Shaftwell.Ui;

namespace GameTests.Ui;

public sealed partial class TextContentTests
{
    [Fact]
    public void EveryLanguageSaysTheSame()
    {
        using var run = new GameRun();
        var english = new TextBook(Language.English);
        var faults = new List<string>();

        foreach (var language in Language.All)
        {
            var book = new TextBook(language);
            faults.AddRange(english.Keys.Except(book.Keys).Select(key => $"{language.Name} has no {key}"));
            faults.AddRange(book.Keys.Except(english.Keys).Select(key => $"{key} is known in {language.Name} only"));

            foreach (var key in book.Keys.Intersect(english.Keys))
            {
                var (text, original) = (book.Find(key)!, english.Find(key)!);

                if (string.IsNullOrWhiteSpace(text) || text.Trim() != text)
                {
                    faults.Add($"{language.Name} has an empty text or a loose blank in {key}");
                }

                if (!PlacesIn(text).SequenceEqual(PlacesIn(original)))
                {
                    faults.Add($"{language.Name} has other places or tags in {key} than English: {text}");
                }
            }
        }

        Assert.True(faults.Count == 0, string.Join('\n', faults));
        Assert.Empty(run.Errors);
    }

    /// <summary>What is filled in later, and tags; their order is up to each language.</summary>
    private static IEnumerable<string> PlacesIn(string text) =>
        PlaceOrTag().Matches(text).Select(match => match.Value).Order();

    [GeneratedRegex(@"\{[^}]*\}|<[^>]*>")]
    private static partial Regex PlaceOrTag();
}
