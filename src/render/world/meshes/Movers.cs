using System.Runtime.InteropServices;
using Engine.Picture;
using Render.Card;

namespace Render.World;

/// <summary>Everything that moves: equal meshes are drawn together, each in its place.</summary>
internal sealed class Movers(ShapeShelf shapes) : IDisposable
{
    private readonly Gathering seen = new();
    private readonly Gathering casting = new();

    /// <summary>Forgets what was to be drawn in the last frame.</summary>
    public void Begin()
    {
        seen.Clear();
        casting.Clear();
    }

    /// <param name="mesh">What it looks like.</param>
    /// <param name="placing">Where it is.</param>
    /// <param name="isSeen">Whether it is in view.</param>
    /// <param name="casts">Whether its shadow may be.</param>
    public void Add(Mesh mesh, in MeshPlacing placing, bool isSeen, bool casts)
    {
        var shape = shapes.Get(mesh);

        if (isSeen)
        {
            seen.Add(shape, placing);
        }

        if (casts)
        {
            casting.Add(shape, placing);
        }
    }

    /// <summary>Hands everything to the graphics card.</summary>
    public void End()
    {
        seen.Upload();
        casting.Upload();
    }

    /// <param name="only">The finish of what is drawn, or everything.</param>
    public void Draw(Finish? only = null) => seen.Draw(only);

    public void DrawCasting() => casting.Draw();

    public void Dispose()
    {
        seen.Dispose();
        casting.Dispose();
    }

    /// <summary>Shapes with all their places.</summary>
    private sealed class Gathering : IDisposable
    {
        private readonly Dictionary<Shape, List<MeshPlacing>> places = [];

        /// <summary>The lists of the last frame, so that the next one needs no new ones.</summary>
        private readonly Stack<List<MeshPlacing>> spare = [];

        private readonly List<MeshPlacing> placings = [];
        private readonly Buffer<MeshPlacing> buffer = new(GlName.ArrayBuffer);

        public void Clear()
        {
            foreach (var list in places.Values)
            {
                list.Clear();
                spare.Push(list);
            }

            places.Clear();
        }

        public void Add(Shape shape, in MeshPlacing placing)
        {
            if (!places.TryGetValue(shape, out var list))
            {
                places[shape] = list = spare.TryPop(out var last) ? last : [];
            }

            list.Add(placing);
        }

        public void Upload()
        {
            placings.Clear();

            foreach (var list in places.Values)
            {
                placings.AddRange(CollectionsMarshal.AsSpan(list));
            }

            buffer.Fill(CollectionsMarshal.AsSpan(placings), changesOften: true);
        }

        public void Draw(Finish? only = null)
        {
            var first = 0;

            foreach (var (shape, list) in places)
            {
                if (only == null || only == shape.Finish)
                {
                    shape.Draw(buffer, first, list.Count);
                }

                first += list.Count;
            }
        }

        public void Dispose() => buffer.Dispose();
    }
}
