using Shaftwell.Ui;

namespace Balance.Rules;

/// <summary>Every language says all that English says, and nothing else.</summary>
public sealed class LanguagesAreComplete : IRule
{
    public IEnumerable<string> FindFaults(Book book)
    {
        var english = new TextBook(Language.English);

        foreach (var language in Language.All)
        {
            var texts = new TextBook(language);

            foreach (var key in english.Keys.Where(key => string.IsNullOrWhiteSpace(texts.Find(key))))
            {
                yield return $"{language.Name}, {key}: translate \"{english.Find(key)}\"";
            }

            foreach (var key in texts.Keys.Except(english.Keys))
            {
                yield return $"{language.Name}, {key}: write it in English too, or take it out";
            }

            foreach (var key in texts.Keys.Where(key => texts.Find(key)!.Trim() != texts.Find(key)))
            {
                yield return $"{language.Name}, {key}: take the loose blank out";
            }
        }
    }
}
