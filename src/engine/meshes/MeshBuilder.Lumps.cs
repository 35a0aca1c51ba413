using System.Numerics;

namespace Engine.Meshes;

public sealed partial class MeshBuilder
{
    /// <summary>Lumps smaller than this are too small for anybody to count their faces.</summary>
    private const float SmallLump = 0.56f;

    /// <summary>Something carved by hand around the place itself: treetops, rocks, nuggets, smoke.</summary>
    /// <param name="radiusX">Along x.</param>
    /// <param name="radiusY">Along y.</param>
    /// <param name="radiusZ">Along z.</param>
    /// <param name="ink">What it is painted with.</param>
    /// <param name="roughness">How far its corners stray, as a share of the radius.</param>
    /// <param name="facets">0 shines like a pebble, 1 like a cut stone.</param>
    /// <param name="top">The ink of the faces that look up, if it differs.</param>
    public void Lump(
        float radiusX,
        float radiusY,
        float radiusZ,
        Ink ink,
        float roughness,
        float facets,
        Ink? top = null)
    {
        BeginShape();
        var radii = new Vector3(radiusX, radiusY, radiusZ);
        var ball = MathF.Max(radiusX, MathF.Max(radiusY, radiusZ)) < SmallLump ? Icosphere.Coarse : Icosphere.Fine;
        var points = new Vector3[ball.Points.Length];

        for (var i = 0; i < points.Length; i++)
        {
            points[i] = ball.Points[i] * radii * (1 + (((random.NextSingle() * 2) - 1) * roughness));
        }

        for (var i = 0; i < ball.Triangles.Length; i += 3)
        {
            var corners = ball.Triangles.AsSpan(i, 3);
            var (a, b, c) = (points[corners[0]], points[corners[1]], points[corners[2]]);
            var face = Unit(Vector3.Cross(b - a, c - a));
            var paint = top is { } cap && face.Y > 0.6f ? cap : ink;
            var first = vertices.Count;

            foreach (var corner in corners)
            {
                var way = ball.Points[corner];
                var normal = Vector3.Lerp(Unit(way / radii), face, facets);
                Vertex(points[corner], normal, paint, 0.72f + (0.28f * Math.Clamp((way.Y * 0.6f) + 0.6f, 0, 1)));
            }

            Triangle(first, first + 1, first + 2);
        }
    }

    public void Lump(float radius, Ink ink, float roughness = 0.18f, float facets = 0.55f) =>
        Lump(radius, radius, radius, ink, roughness, facets);
}
