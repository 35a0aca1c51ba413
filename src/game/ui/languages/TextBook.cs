using Engine.Storage;

namespace Shaftwell.Ui;

/// <summary>
/// The texts of one language. A file has groups of texts; the key of one is its group, a slash and its name. Most texts are in
/// one and the same group, and for these the name will do.
/// </summary>
public sealed class TextBook
{
    private const string UsualGroup = "PopupComponents";

    private readonly Dictionary<string, string> texts = [];

    public TextBook(Language language)
    {
        var path = Path.Combine(Host.Current.ResourceFolder, "texts", language.Name + ".json");

        try
        {
            foreach (var (group, entries) in Json.Read<Dictionary<string, Dictionary<string, string>>>(File.ReadAllText(path))!)
            {
                foreach (var (name, text) in entries)
                {
                    texts[$"{group}/{name}"] = text;
                }
            }
        }
        catch (Exception exception)
        {
            Journal.Error($"The texts in {path} could not be read", exception);
        }
    }

    public IReadOnlyCollection<string> Keys => texts.Keys;

    public string? Find(string key) => texts.GetValueOrDefault(key.Contains('/') ? key : $"{UsualGroup}/{key}");
}
