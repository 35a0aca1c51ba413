namespace Gallery;

/// <summary>Everything that the gallery shows, one line each: in the file of its kind.</summary>
internal static partial class Exhibits
{
    public static IEnumerable<Exhibit> All => [.. OnCanvas, .. InWorld];

    /// <summary>What needs no display to be seen.</summary>
    public static IEnumerable<Exhibit> Flat => All.Where(exhibit => exhibit.IsFlat);

    public static Exhibit Find(string name) => All.FirstOrDefault(exhibit => exhibit.Name == name)
        ?? throw Mistake.Unknown(name, [.. All.Select(exhibit => exhibit.Name)]);
}
