namespace Shaftwell.Attic;

/// <summary>Styles under numbers that never change, whatever their order. For an unknown number there is a usual one.</summary>
public sealed class StyleTable<T>(int defaultId, params IReadOnlyList<(int Id, T Style)> entries)
{
    public T Default => GetById(defaultId);

    public T GetById(int id)
    {
        foreach (var (known, style) in entries)
        {
            if (known == id)
            {
                return style;
            }
        }

        return id == defaultId ? throw new KeyNotFoundException("There is no such id") : GetById(defaultId);
    }
}
