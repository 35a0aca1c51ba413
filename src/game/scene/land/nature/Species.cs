using Engine.Picture;

namespace Shaftwell.Scene;

/// <summary>What nature has by the thousand: a few are drawn with care, all others are copies of them.</summary>
/// <param name="draw">Draws one of normal size at the place itself, from the number of its variant.</param>
/// <param name="variants">How many different ones there are.</param>
internal sealed class Species(Action<MeshBuilder, int> draw, int variants = 5)
{
    private const float SizeRange = 0.35f;

    /// <summary>Takes the yellow out of what grows in the cold.</summary>
    private static readonly Colour Frost = 0x4F9FA8;

    private readonly Lazy<Mesh[]> models = new(() => [.. Enumerable.Range(0, variants).Select(i => Draw(draw, i))]);

    /// <summary>Puts one of them at the place of the mesh, turned and sized as it happens to grow.</summary>
    public void Grow(MeshBuilder mesh, Random random, float size = 1)
    {
        var model = models.Value[random.Next(variants)];
        var growth = size * (1 + ((random.NextSingle() - 0.5f) * SizeRange));
        mesh.At(0, 0, 0, yaw: random.Next(360), scale: growth).Stamp(model);
    }

    /// <summary>The same ones after a night of snow.</summary>
    /// <param name="steepest">How far up a face must look to hold snow; 1 is level.</param>
    public Species UnderSnow(float steepest = 0.6f) =>
        new((mesh, variant) => mesh.Stamp(SnowOn(models.Value[variant], steepest)), variants);

    private static Mesh Draw(Action<MeshBuilder, int> draw, int variant)
    {
        var mesh = new MeshBuilder(variant + 1);
        draw(mesh, variant);
        return mesh.Build();
    }

    /// <summary>Paints every face white that looks up, and cools the colours of the others.</summary>
    private static Mesh SnowOn(Mesh mesh, float steepest)
    {
        Vertex[] corners = [.. mesh.Indices.Select(index => mesh.Vertices[index])];

        for (var i = 0; i < corners.Length; i += 3)
        {
            var face = corners.AsSpan(i, 3);
            var (a, b, c) = (face[0].Position, face[1].Position, face[2].Position);
            var isWhite = Vector3.Normalize(Vector3.Cross(b - a, c - a)).Y > steepest;

            foreach (ref var corner in face)
            {
                var colour = isWhite ? Paint.Snow.Colour : Colour.Mix(corner.Colour, Frost, 0.2f);
                corner = corner with
                {
                    Colour = colour.WithAlpha(corner.Colour.Alpha), Surface = isWhite ? Paint.Snow.Surface : corner.Surface,
                };
            }
        }

        return new Mesh(corners, [.. Enumerable.Range(0, corners.Length)]);
    }
}
