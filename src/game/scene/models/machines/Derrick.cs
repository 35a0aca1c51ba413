using Engine.Meshes;

namespace Shaftwell.Scene;

/// <summary>The drilling tower in the emerald pool.</summary>
public sealed class Derrick : Building
{
    public Derrick(Palette palette)
        : base("Derrick", SharedMesh.Of(Draw, palette))
    {
    }

    private static void Draw(MeshBuilder mesh, Palette palette)
    {
        for (var i = 0; i < 4; i++)
        {
            var (x, z) = (i % 2 == 0 ? -1 : 1, i < 2 ? -1 : 1);
            mesh.At(x * 2.1f, 0, z * 2.1f, pitch: -z * 10.5f, roll: x * 10.5f)
                .Box(0.4f, 9.4f, 0.4f, palette.Sign, 0.08f);
        }

        for (var i = 0; i < 4; i++)
        {
            var width = 4.2f - (i * 0.95f);
            var ring = mesh.At(0, 1.2f + (i * 2.1f), 0);

            foreach (var side in (ReadOnlySpan<float>)[-width / 2, width / 2])
            {
                ring.At(0, 0, side).Box(width, 0.24f, 0.24f, Paint.White, 0);
                ring.At(side, 0, 0).Box(0.24f, 0.24f, width, Paint.White, 0);
            }
        }

        mesh.At(0, 9, 0).Box(1.8f, 0.8f, 1.8f, palette.Sign.Shade(1.1f), 0.14f);
        mesh.At(0, 0.5f, 0).Cylinder(0.3f, 8.4f, Paint.Steel, segments: 7);
        mesh.At(0, 0.2f, 0).Cylinder(0.9f, 0.9f, Paint.DarkSteel, segments: 10);
        mesh.At(0, 9.7f, 0).Flag(Paint.Red, 2.4f);
    }
}
