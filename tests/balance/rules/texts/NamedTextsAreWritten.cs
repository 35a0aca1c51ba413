using Shaftwell.Ui;

namespace Balance.Rules;

/// <summary>Whatever a document or the code calls by a key has its text.</summary>
public sealed class NamedTextsAreWritten : IRule
{
    public IEnumerable<string> FindFaults(Book book)
    {
        var english = new TextBook(Language.English);

        return NamedTexts.All(book)
            .Where(text => english.Find(text.Key) == null)
            .GroupBy(text => text.Key, text => text.Place)
            .Select(text => $"{text.Key}: write it in English.json, {text.First()} names it");
    }
}
