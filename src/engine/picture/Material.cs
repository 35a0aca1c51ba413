using System.Numerics;

namespace Engine.Picture;

/// <summary>
/// For models that need more than the colours of their mesh: names the way in which they are drawn, and holds its
/// values. Models can share one; whoever wants to change it for one model gives it a copy.
/// </summary>
/// <param name="way">A file of the folder "shaders/materials", without its ending.</param>
public sealed class Material(string way)
{
    private readonly Dictionary<string, Vector4> values = [];
    private readonly Dictionary<string, PixelMap> maps = [];
    private readonly Dictionary<string, Vector4[]> buffers = [];

    public string Way { get; } = way;

    public IReadOnlyDictionary<string, Vector4> Values => values;

    public IReadOnlyDictionary<string, PixelMap> Maps => maps;

    /// <summary>
    /// Values that differ from copy to copy, all equally many. If there are any, the mesh is drawn once for each, in a
    /// single call. The graphics card keeps them until others are set.
    /// </summary>
    public IReadOnlyDictionary<string, Vector4[]> Buffers => buffers;

    /// <summary>Grows with each change, but not when one of its maps is painted.</summary>
    public int Version { get; private set; }

    public void Set(string name, float number) => Set(name, new Vector4(number, 0, 0, 0));

    public void Set(string name, Colour colour) =>
        Set(name, new Vector4(colour.Red, colour.Green, colour.Blue, colour.Alpha));

    public void Set(string name, Vector4 value)
    {
        if (!values.TryGetValue(name, out var before) || before != value)
        {
            values[name] = value;
            Version++;
        }
    }

    public void Set(string name, PixelMap map)
    {
        if (!maps.TryGetValue(name, out var before) || before != map)
        {
            maps[name] = map;
            Version++;
        }
    }

    public void Set(string name, Vector4[] buffer)
    {
        buffers[name] = buffer;
        Version++;
    }

    public Material Copy()
    {
        var copy = new Material(Way);

        foreach (var (name, value) in values)
        {
            copy.Set(name, value);
        }

        foreach (var (name, map) in maps)
        {
            copy.Set(name, map);
        }

        foreach (var (name, buffer) in buffers)
        {
            copy.Set(name, buffer);
        }

        return copy;
    }
}
