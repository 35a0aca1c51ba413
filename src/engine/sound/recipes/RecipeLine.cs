using System.Globalization;

namespace Engine.Sound;

/// <summary>One entry of a recipe text: its name, what follows, and its settings, such as "attack=2".</summary>
internal sealed class RecipeLine
{
    private readonly Dictionary<string, string> settings = [];

    private RecipeLine(string text)
    {
        Text = text;
        var words = new List<string>();

        foreach (var word in text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            var equals = word.IndexOf('=');

            if (equals < 0)
            {
                words.Add(word);
            }
            else
            {
                settings[word[..equals]] = word[(equals + 1)..];
            }
        }

        Name = words.Count > 0 ? words[0] : "";
        Words = [.. words.Skip(1)];
    }

    public string Name { get; }

    public string[] Words { get; }

    /// <summary>All of it as it was written.</summary>
    public string Text { get; }

    /// <summary>Reads the entries of a text: # begins a remark, an indented line goes on with the one before.</summary>
    public static IEnumerable<RecipeLine> Read(string text) =>
        text.Replace("\r", "").Replace("\n ", " ").Split('\n')
            .Where(line => line.Length > 0 && line[0] != '#')
            .Select(line => new RecipeLine(line));

    /// <summary>Looks a name up that the texts have given before.</summary>
    public static T Known<T>(IReadOnlyDictionary<string, T> names, string name) =>
        names.TryGetValue(name, out var known) ? known : throw new FormatException($"'{name}' is not known");

    public static float Number(string text) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number)
            ? number
            : throw new FormatException($"'{text}' is no number");

    /// <summary>Reads "20..60", or one number for both ends.</summary>
    public static (double From, double To) Range(string text)
    {
        var dots = text.IndexOf("..", StringComparison.Ordinal);
        return dots < 0 ? (Number(text), Number(text)) : (Number(text[..dots]), Number(text[(dots + 2)..]));
    }

    public double Take(string setting, double otherwise) =>
        settings.Remove(setting, out var text) ? Number(text) : otherwise;

    public string Take(string setting, string otherwise) =>
        settings.Remove(setting, out var text) ? text : otherwise;

    public string Word(int place) =>
        place < Words.Length ? Words[place] : throw new FormatException("a word is missing");

    /// <summary>Fails if a setting is left that nobody took: it would do nothing.</summary>
    public void ExpectNoMore()
    {
        if (settings.Count > 0)
        {
            throw new FormatException($"unknown setting '{settings.Keys.First()}'");
        }
    }
}
