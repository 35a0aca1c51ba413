namespace Shaftwell.Scene;

/// <summary>What things look like in each pack: first as usual, then pack by pack.</summary>
internal sealed class SkinVariants<T>
    where T : notnull
{
    private readonly Dictionary<T, List<T>> variants = [];

    /// <summary>Lets a thing have variants.</summary>
    public void Add(T usual) => variants.TryAdd(usual, [usual]);

    /// <summary>Adds the variant of the next pack.</summary>
    public void Add(T usual, T variant) => variants.GetValueOrDefault(usual)?.Add(variant);

    /// <summary>The thing as it looks in a pack; where the pack has nothing for it, as usual.</summary>
    public T Get(T usual, SkinPackName pack) =>
        variants.GetValueOrDefault(usual) is { } known && (int)pack < known.Count ? known[(int)pack] : usual;
}
