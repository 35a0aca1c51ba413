using System.Numerics;
using System.Runtime.InteropServices;

namespace Render.World;

/// <summary>
/// Merges models into one shape in which neighbours follow each other, so that a small part can be drawn alone. It works
/// in the same memory again and again: in a quarry stones come and go all the time.
/// </summary>
internal sealed class Merger
{
    /// <summary>A patch is a square of the ground, in units of the world.</summary>
    private const float PatchSize = 5;

    /// <summary>Patches in a row. What lies beyond them, or is too large for one, makes a patch of its own.</summary>
    private const int Row = 12;

    private const int Elsewhere = Row * Row;

    private readonly List<Vector3> places = [];
    private readonly List<Corner> corners = [];
    private readonly List<int> indices = [];
    private readonly List<int> sorted = [];
    private readonly List<int> patchOfTriangles = [];
    private readonly Patch[] patches = new Patch[Elsewhere + 1];
    private readonly int[] next = new int[Elsewhere + 1];

    /// <param name="models">What is merged.</param>
    /// <param name="middle">Around it the ground is divided into patches.</param>
    /// <param name="found">Takes the patches in which there is anything.</param>
    public Shape Merge(List<StandingModel> models, Vector3 middle, List<Patch> found)
    {
        places.Clear();
        corners.Clear();
        indices.Clear();
        patchOfTriangles.Clear();
        Array.Fill(patches, Patch.Empty);

        foreach (var model in models)
        {
            Add(model, middle);
        }

        found.Clear();
        Sort(found);
        return new Shape(CollectionsMarshal.AsSpan(corners), CollectionsMarshal.AsSpan(sorted));
    }

    private void Add(StandingModel model, Vector3 middle)
    {
        var mesh = model.Model.Mesh!;
        var matrix = model.Matrix;
        var tint = model.Model.Tint;
        var first = places.Count;

        // What is pressed flat looks up all the more.
        var sizes = new Vector3(
            new Vector3(matrix.M11, matrix.M12, matrix.M13).LengthSquared(),
            new Vector3(matrix.M21, matrix.M22, matrix.M23).LengthSquared(),
            new Vector3(matrix.M31, matrix.M32, matrix.M33).LengthSquared());

        foreach (var vertex in mesh.Vertices)
        {
            var place = Vector3.Transform(vertex.Position, matrix);
            places.Add(place);
            corners.Add(new Corner(vertex with
            {
                Position = place,
                Normal = Vector3.Normalize(Vector3.TransformNormal(vertex.Normal / sizes, matrix)),
                Colour = vertex.Colour * tint,
            }));
        }

        for (var i = 0; i < mesh.Indices.Length; i += 3)
        {
            var box = Box.Nothing;

            for (var corner = 0; corner < 3; corner++)
            {
                var index = first + mesh.Indices[i + corner];
                indices.Add(index);
                box = box.With(places[index]);
            }

            var patch = PatchOf(box, middle);
            patchOfTriangles.Add(patch);
            patches[patch] = patches[patch].With(box);
        }
    }

    private static int PatchOf(in Box triangle, Vector3 middle)
    {
        var place = ((triangle.Middle - middle) / PatchSize) + new Vector3(Row / 2f);
        var isSmall = MathF.Max(triangle.Size.X, triangle.Size.Z) < 2 * PatchSize;
        return isSmall && place is { X: >= 0 and < Row, Z: >= 0 and < Row }
            ? (int)place.X + ((int)place.Z * Row)
            : Elsewhere;
    }

    private void Sort(List<Patch> found)
    {
        var first = 0;

        for (var i = 0; i < patches.Length; i++)
        {
            next[i] = first * 3;

            if (patches[i].Count > 0)
            {
                found.Add(patches[i] with { First = first });
                first += patches[i].Count;
            }
        }

        CollectionsMarshal.SetCount(sorted, indices.Count);

        for (var triangle = 0; triangle < patchOfTriangles.Count; triangle++)
        {
            for (var corner = 0; corner < 3; corner++)
            {
                sorted[next[patchOfTriangles[triangle]]++] = indices[(triangle * 3) + corner];
            }
        }
    }
}
