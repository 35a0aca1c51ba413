using System.Runtime.InteropServices;
using Engine.Picture;
using Render.Card;

namespace Render.World;

/// <summary>Everything that moves: equal meshes are drawn together, each in its place.</summary>
internal sealed class Movers(ShapeShelf shapes) : IDisposable
{
    private readonly List<Shape> seen = [];
    private readonly List<Placing> placings = [];
    private readonly Buffer<Placing> buffer = new(GlName.ArrayBuffer);

    /// <summary>Forgets what was to be seen in the last frame.</summary>
    public void Begin()
    {
        foreach (var shape in seen)
        {
            shape.Placings.Clear();
        }

        seen.Clear();
    }

    public void Add(Mesh mesh, in Placing placing)
    {
        var shape = shapes.Get(mesh);

        if (shape.Placings.Count == 0)
        {
            seen.Add(shape);
        }

        shape.Placings.Add(placing);
    }

    /// <summary>Hands everything to the graphics card.</summary>
    public void End()
    {
        placings.Clear();

        foreach (var shape in seen)
        {
            placings.AddRange(CollectionsMarshal.AsSpan(shape.Placings));
        }

        buffer.Fill(CollectionsMarshal.AsSpan(placings), changesOften: true);
    }

    public void Draw()
    {
        var first = 0;

        foreach (var shape in seen)
        {
            shape.Draw(buffer, first, shape.Placings.Count);
            first += shape.Placings.Count;
        }
    }

    public void Dispose() => buffer.Dispose();
}
