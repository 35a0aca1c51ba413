using System.Runtime.InteropServices;
using Engine;
using Engine.Picture;
using Render.Card;

namespace Render.World;

/// <summary>Everything that moves: equal meshes are drawn together, each in its place.</summary>
internal sealed class Movers : IDisposable
{
    /// <summary>Frames after which a mesh that nobody shows is forgotten.</summary>
    private const int Patience = 1000;

    private readonly Dictionary<Mesh, Group> groups = [];
    private readonly List<Group> seen = [];
    private readonly List<Placing> placings = [];
    private readonly Buffer<Placing> buffer = new(GlName.ArrayBuffer);
    private int frame;

    /// <summary>Forgets what was to be seen in the last frame.</summary>
    public void Begin()
    {
        seen.Clear();
        frame++;

        if (frame % Patience == 0)
        {
            ForgetUnused();
        }
    }

    public void Add(Mesh mesh, in Placing placing)
    {
        if (!groups.TryGetValue(mesh, out var group))
        {
            group = new Group(mesh);
            groups[mesh] = group;
        }

        if (group.LastFrame != frame)
        {
            group.LastFrame = frame;
            group.Placings.Clear();
            seen.Add(group);
        }

        group.Placings.Add(placing);
    }

    /// <summary>Hands everything to the graphics card.</summary>
    public void End()
    {
        placings.Clear();

        foreach (var group in seen)
        {
            group.First = placings.Count;
            placings.AddRange(CollectionsMarshal.AsSpan(group.Placings));
        }

        buffer.Fill(CollectionsMarshal.AsSpan(placings), changesOften: true);
    }

    public void Draw()
    {
        foreach (var group in seen)
        {
            group.Shape.Draw(buffer, group.First, group.Placings.Count);
        }
    }

    public void Dispose()
    {
        foreach (var group in groups.Values)
        {
            group.Shape.Dispose();
        }

        buffer.Dispose();
    }

    private void ForgetUnused()
    {
        foreach (var (mesh, group) in groups)
        {
            if (group.LastFrame < frame - Patience)
            {
                group.Shape.Dispose();
                groups.Remove(mesh);
            }
        }
    }

    private sealed class Group(Mesh mesh)
    {
        public Shape Shape { get; } = new([.. mesh.Vertices.Select(vertex => new Corner(vertex))], mesh.Indices);

        public List<Placing> Placings { get; } = [];

        public int First { get; set; }

        public int LastFrame { get; set; }
    }
}
