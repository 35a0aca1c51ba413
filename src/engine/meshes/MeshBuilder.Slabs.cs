using System.Numerics;

namespace Engine.Meshes;

/// <summary>Shapes that are cut out along an outline.</summary>
public sealed partial class MeshBuilder
{
    /// <summary>Slabs thinner than this are a sheet without sides.</summary>
    private const float ThinnestSide = 0.06f;

    /// <summary>A lying board with a soft rim: lawns, plinths, cliffs, yards.</summary>
    /// <param name="outline">Points (x, z) in either direction.</param>
    /// <param name="bottom">Where its sides begin.</param>
    /// <param name="top">The height of its face.</param>
    /// <param name="face">The ink of the face and the rim.</param>
    /// <param name="side">The ink of the sides, if it differs.</param>
    /// <param name="rim">How much of the upper edge is cut off.</param>
    /// <param name="slope">How far the sides lean inwards.</param>
    /// <param name="holes">Openings with a rim and sides of their own.</param>
    /// <param name="cuts">Openings without any, for what another shape fills.</param>
    public void Slab(
        IReadOnlyList<Vector2> outline,
        float bottom,
        float top,
        Ink face,
        Ink? side = null,
        float rim = 0.2f,
        float slope = 0,
        IReadOnlyList<IReadOnlyList<Vector2>>? holes = null,
        IReadOnlyList<IReadOnlyList<Vector2>>? cuts = null)
    {
        BeginShape();
        var sides = new SlabSides(bottom, top, face, side ?? face, rim, slope);
        var rings = new List<IReadOnlyList<Vector2>> { AddSides(Outlines.Facing(outline, true), sides) };

        foreach (var hole in holes ?? [])
        {
            rings.Add(AddSides(Outlines.Facing(hole, false), sides));
        }

        rings.AddRange(cuts ?? []);
        AddFace(rings, top, face);
    }

    /// <summary>An upright board, drawn from the front: arms, gables, signs. It stands across the z axis.</summary>
    /// <param name="outline">Points (x, y) in either direction.</param>
    /// <param name="thickness">From front to back.</param>
    /// <param name="face">The ink of the front and the back.</param>
    /// <param name="side">The ink of the narrow sides, if it differs.</param>
    /// <param name="rim">How much of the front edge is cut off.</param>
    public void Plate(
        IReadOnlyList<Vector2> outline, float thickness, Ink face, Ink? side = null, float rim = 0.08f)
    {
        Vector2[] lying = [.. outline.Select(point => new Vector2(point.X, -point.Y))];
        var upright = At(0, 0, -thickness / 2, pitch: 90);
        upright.Slab(lying, 0, thickness, face, side, rim);
        upright.Stretch(1, -1, 1).AddFace([lying], 0, face);
    }

    private void AddFace(IReadOnlyList<IReadOnlyList<Vector2>> rings, float height, Ink ink)
    {
        var first = vertices.Count;

        foreach (var point in rings.SelectMany(ring => ring))
        {
            Vertex(new Vector3(point.X, height, point.Y), Vector3.UnitY, ink);
        }

        foreach (var (a, b, c) in Triangulation.Of(rings))
        {
            Triangle(first + a, first + b, first + c);
        }
    }

    /// <summary>Adds the sides along one outline and gives the outline of the face that they leave.</summary>
    private Vector2[] AddSides(IReadOnlyList<Vector2> outline, SlabSides slab)
    {
        var count = outline.Count;
        Vector2[] edges = [.. outline.Select((corner, i) => Outlines.Outward(corner, outline[(i + 1) % count]))];
        var shoulder = Inset(outline, edges, slab.Slope);
        var inner = Inset(outline, edges, slab.Slope + slab.Rim);

        if (slab.Top - slab.Bottom < ThinnestSide)
        {
            return inner;
        }

        for (var i = 0; i < count; i++)
        {
            var next = (i + 1) % count;
            var normal = SideNormal(edges[(i + count - 1) % count], edges[i], slab);
            var nextNormal = SideNormal(edges[next], edges[i], slab);
            AddStrip(
                Vertex(Lift(outline[i], slab.Bottom), normal, slab.Side, 0.75f),
                Vertex(Lift(outline[next], slab.Bottom), nextNormal, slab.Side, 0.75f),
                Vertex(Lift(shoulder[i], slab.Top - slab.Rim), normal, slab.Side),
                Vertex(Lift(shoulder[next], slab.Top - slab.Rim), nextNormal, slab.Side));

            if (slab.Rim > 0)
            {
                AddStrip(
                    Vertex(Lift(shoulder[i], slab.Top - slab.Rim), normal, slab.Face),
                    Vertex(Lift(shoulder[next], slab.Top - slab.Rim), nextNormal, slab.Face),
                    Vertex(Lift(inner[i], slab.Top), Vector3.UnitY, slab.Face),
                    Vertex(Lift(inner[next], slab.Top), Vector3.UnitY, slab.Face));
            }
        }

        return inner;
    }

    private void AddStrip(int low, int nextLow, int high, int nextHigh)
    {
        Triangle(low, high, nextLow);
        Triangle(nextLow, high, nextHigh);
    }

    /// <summary>The same outline with each edge moved inwards.</summary>
    /// <param name="outline">Where it was.</param>
    /// <param name="edges">The way out across each edge.</param>
    /// <param name="distance">How far they move.</param>
    private static Vector2[] Inset(IReadOnlyList<Vector2> outline, Vector2[] edges, float distance)
    {
        var inset = new Vector2[edges.Length];

        for (var i = 0; i < inset.Length; i++)
        {
            // The sharper a corner is, the farther it moves, but not without end.
            var corner = edges[(i + edges.Length - 1) % edges.Length] + edges[i];
            inset[i] = outline[i] - (corner / MathF.Max(0.35f, corner.LengthSquared() / 2) * distance);
        }

        return inset;
    }

    /// <summary>Sides that meet at a blunt angle share a normal, so that the outline looks curved.</summary>
    private static Vector3 SideNormal(Vector2 neighbour, Vector2 own, SlabSides slab)
    {
        const float smoothest = 0.64f;
        var flat = Vector2.Dot(neighbour, own) > smoothest ? Vector2.Normalize(neighbour + own) : own;
        return new Vector3(flat.X, slab.Slope / (slab.Top - slab.Bottom), flat.Y);
    }

    private static Vector3 Lift(Vector2 point, float height) => new(point.X, height, point.Y);

    private readonly record struct SlabSides(float Bottom, float Top, Ink Face, Ink Side, float Rim, float Slope);
}
