using System.Text.RegularExpressions;
using Shaftwell.Ui;

namespace Balance.Rules;

/// <summary>What is filled in later, and sprites, have a place in every language. Their order is free.</summary>
public sealed partial class PlaceholdersAreKept : IRule
{
    public IEnumerable<string> FindFaults(Book book)
    {
        var english = new TextBook(Language.English);

        foreach (var language in Language.All)
        {
            var texts = new TextBook(language);

            foreach (var key in english.Keys.Where(key => texts.Find(key) != null))
            {
                var (wanted, found) = (PlacesIn(english.Find(key)!), PlacesIn(texts.Find(key)!));

                if (wanted != found)
                {
                    yield return $"{language.Name}, {key}: \"{texts.Find(key)}\" has to hold [{wanted}], not [{found}]";
                }
            }
        }
    }

    private static string PlacesIn(string text) =>
        string.Join(' ', PlaceOrTag().Matches(text).Select(match => match.Value).Order());

    [GeneratedRegex(@"\{[^}]*\}|<[^>]*>")]
    private static partial Regex PlaceOrTag();
}
