namespace Gallery;

/// <summary>Everything that the gallery shows, one line each: in the file of its kind.</summary>
internal static partial class Exhibits
{
    public static IEnumerable<Exhibit> All => [.. OnCanvas, .. InWorld];

    public static Exhibit? Find(string name) => All.FirstOrDefault(exhibit => exhibit.Name == name);
}
