using Shaftwell.Ui;

namespace Shaftwell.Attic;

/// <summary>Writes down which letters each language needs, for whoever chooses its fonts.</summary>
public sealed class SymbolFetcher : Component
{
    private const string DefaultAlphabet = "qwertyuiopasdfghjklzxcvbnm";
    private const string DefaultSymbols = """`1234567890-=~!@#$%^&*()_+:[{]};:'"\|,<.>/?""";

    protected override void Start()
    {
        var folder = Path.Combine(Host.Current.DataFolder, "Resources", "Fonts", "Alphabet");
        Directory.CreateDirectory(folder);

        foreach (var language in Language.All)
        {
            var path = Path.Combine(folder, language.Name + ".txt");
            File.WriteAllText(path, Collect(new TextBook(language)));
            Journal.Info("path" + path);
        }
    }

    /// <summary>Each letter once, large and small, in the order in which they come up.</summary>
    private static string Collect(TextBook book) => string.Concat(
        book.Keys.Select(book.Find).Prepend(DefaultSymbols).Prepend(DefaultAlphabet)
            .SelectMany(static text => text!.ToUpperInvariant() + text.ToLowerInvariant())
            .Distinct());
}
