namespace Engine.Canvas;

/// <summary>
/// An atlas without pictures of its own: a text file that says for each name which icons it shows. A line reads
/// "name = icon" or "name = icon, mark"; the mark is drawn small in the corner.
/// </summary>
internal sealed class SpriteList
{
    private readonly Dictionary<string, Sprite[]> entries = [];

    public SpriteList(string path)
    {
        foreach (var line in File.ReadLines(path))
        {
            var parts = line.Split('=', 2, StringSplitOptions.TrimEntries);

            if (parts.Length == 2 && !line.StartsWith('#'))
            {
                entries[parts[0]] = Array.ConvertAll(parts[1].Split(',', StringSplitOptions.TrimEntries), Icon);
            }
        }
    }

    public IEnumerable<string> Names => entries.Keys;

    public Sprite[]? Find(string name) => entries.GetValueOrDefault(name);

    private static Sprite Icon(string name) =>
        name.Split('/') is [var atlas, var sprite] ? new Sprite(atlas, sprite) : new Sprite("icons", name);
}
