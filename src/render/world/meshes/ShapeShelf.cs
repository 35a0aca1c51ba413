using Engine.Picture;

namespace Render.World;

/// <summary>Keeps the meshes of single things on the graphics card.</summary>
internal sealed class ShapeShelf : IDisposable
{
    /// <summary>Frames after which a mesh that nobody shows is forgotten.</summary>
    private const int Patience = 1000;

    private readonly Dictionary<Mesh, Entry> entries = [];
    private int frame;

    public void BeginFrame()
    {
        if (++frame % Patience != 0)
        {
            return;
        }

        foreach (var (mesh, entry) in entries)
        {
            if (entry.LastFrame < frame - Patience)
            {
                entry.Shape.Dispose();
                entries.Remove(mesh);
            }
        }
    }

    public Shape Get(Mesh mesh)
    {
        if (!entries.TryGetValue(mesh, out var entry))
        {
            entry = new Entry(new Shape([.. mesh.Vertices.Select(vertex => new Corner(vertex))], mesh.Indices)
            {
                Finish = Finishes.Of(mesh),
            });
            entries[mesh] = entry;
        }

        entry.LastFrame = frame;
        return entry.Shape;
    }

    public void Dispose()
    {
        foreach (var entry in entries.Values)
        {
            entry.Shape.Dispose();
        }
    }

    private sealed class Entry(Shape shape)
    {
        public Shape Shape { get; } = shape;

        public int LastFrame { get; set; }
    }
}
