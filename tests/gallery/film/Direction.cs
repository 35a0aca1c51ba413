using System.Globalization;

namespace Gallery;

/// <summary>Something that a line of a script can ask for.</summary>
/// <param name="Usage">Its word, and what follows it: a name or numbers.</param>
/// <param name="Meaning">What it does, for whoever writes a script.</param>
/// <param name="Do">Does it, with what stood behind the word.</param>
internal sealed record Direction(string Usage, string Meaning, Action<FilmedGame, string[]> Do)
{
    private const string Name = "NAME";

    private readonly string[] words = Usage.Split(' ');

    /// <summary>What it knows by name, unless only the running game can tell.</summary>
    private IReadOnlyCollection<string>? Names { get; init; }

    /// <summary>One whose name is that of a value, which <paramref name="act"/> gets before all words.</summary>
    public static Direction Of<T>(string usage, string meaning, Action<FilmedGame, T, string[]> act)
        where T : struct, Enum =>
        new(usage, meaning, (game, words) => act(game, Enum.Parse<T>(words[0]), words)) { Names = Enum.GetNames<T>() };

    /// <summary>Whether the words of a line ask for it, and leave out nothing.</summary>
    public bool Fits(string[] line) =>
        line.Length == words.Length && line[0] == words[0] && words.Zip(line).Skip(1).All(static pair =>
            pair.First == Name || float.TryParse(pair.Second, CultureInfo.InvariantCulture, out _));

    /// <summary>Complains of a name that nothing has, before the film begins.</summary>
    public void CheckName(string[] line)
    {
        if (Names?.Contains(line[1]) == false)
        {
            throw Mistake.Unknown(line[1], Names);
        }
    }
}
