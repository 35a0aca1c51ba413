using Engine.Meshes;
using Engine.Picture;

namespace Shaftwell.Scene;

/// <summary>What nature has by the thousand: a few are drawn with care, all others are copies of them.</summary>
/// <param name="draw">Draws one of normal size at the place itself, from the number of its variant.</param>
/// <param name="variants">How many different ones there are.</param>
internal sealed class Species(Action<MeshBuilder, int> draw, int variants = 5)
{
    private const float SizeRange = 0.35f;

    private readonly Lazy<Mesh[]> models = new(() => [.. Enumerable.Range(0, variants).Select(i => Draw(draw, i))]);

    /// <summary>Puts one of them at the place of the mesh, turned and sized as it happens to grow.</summary>
    public void Grow(MeshBuilder mesh, Random random, float size = 1)
    {
        var model = models.Value[random.Next(variants)];
        var growth = size * (1 + ((random.NextSingle() - 0.5f) * SizeRange));
        mesh.At(0, 0, 0, yaw: random.Next(360), scale: growth).Stamp(model);
    }

    private static Mesh Draw(Action<MeshBuilder, int> draw, int variant)
    {
        var mesh = new MeshBuilder(variant + 1);
        draw(mesh, variant);
        return mesh.Build();
    }
}
