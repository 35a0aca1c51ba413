namespace Render.Card;

/// <summary>Things on the graphics card: each is made when it is first asked for, and then kept.</summary>
/// <param name="make">Makes the one that belongs to a key.</param>
internal sealed class Shelf<TKey, TThing>(Func<TKey, TThing> make) : IDisposable
    where TKey : notnull
    where TThing : IDisposable?
{
    private readonly Dictionary<TKey, TThing> things = [];

    public TThing Get(TKey key)
    {
        if (!things.TryGetValue(key, out var thing))
        {
            things[key] = thing = make(key);
        }

        return thing;
    }

    public void Dispose()
    {
        foreach (var thing in things.Values)
        {
            thing?.Dispose();
        }
    }
}
