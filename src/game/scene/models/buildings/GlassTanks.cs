using Engine.Meshes;

namespace Shaftwell.Scene;

/// <summary>Two tanks that show what they hold, where the tankers are filled.</summary>
public sealed class GlassTanks : Building
{
    public GlassTanks(Palette palette)
        : base("GlassTanks", SharedMesh.Of(Draw, palette))
    {
    }

    private static void Draw(MeshBuilder mesh, Palette palette)
    {
        mesh.Slab(Outlines.Round(7, 5, 1), 0, 0.3f, palette.Plinth, palette.PlinthSide, 0.12f);
        DrawTank(mesh.At(-1.5f, 0.25f, -0.4f), palette, 1.5f, 3.4f);
        DrawTank(mesh.At(1.7f, 0.25f, -0.2f), palette, 1.2f, 2.6f);
    }

    private static void DrawTank(MeshBuilder mesh, Palette palette, float radius, float height)
    {
        mesh.Lathe(
            [
                (radius * 1.1f, 0),
                (radius * 1.1f, 0.5f),
                (radius, 0.55f),
                (radius, height),
                (radius * 1.08f, height + 0.05f),
                (radius * 1.08f, height + 0.35f),
                (radius * 0.5f, height + (radius * 0.55f)),
                (0, height + (radius * 0.6f)),
            ],
            band => band switch { < 2 => Paint.DarkSteel, 2 => palette.Treasure, _ => palette.Sign },
            segments: 14);

        var hoop = radius * 1.07f;

        foreach (var share in (ReadOnlySpan<float>)[0.3f, 0.66f])
        {
            mesh.At(0, height * share, 0)
                .Lathe([(radius, 0), (hoop, 0.04f), (hoop, 0.26f), (radius, 0.3f)], Paint.White, 14);
        }
    }
}
