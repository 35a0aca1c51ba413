namespace Shaftwell.Scene;

/// <summary>The drilling tower in the emerald pool.</summary>
public sealed class Derrick() : Structure("Derrick", SharedMesh.Of(Draw))
{
    private static void Draw(MeshBuilder mesh)
    {
        foreach (var corner in mesh.Corners(2.1f, 2.1f))
        {
            corner.At(0, 0, 0, pitch: -10.5f, roll: 10.5f).Box(0.4f, 9.4f, 0.4f, Palette.Emerald.Sign, 0.08f);
        }

        for (var i = 0; i < 4; i++)
        {
            var width = 4.2f - (i * 0.95f);

            foreach (var side in mesh.At(0, 1.2f + (i * 2.1f), 0).Ring(4, width / 2))
            {
                side.Box(width, 0.24f, 0.24f, Paint.White, 0);
            }
        }

        mesh.At(0, 9, 0).Box(1.8f, 0.8f, 1.8f, Palette.Emerald.Sign.Shade(1.1f), 0.14f);
        mesh.At(0, 0.5f, 0).Cylinder(0.3f, 8.4f, Paint.Steel, segments: 7);
        mesh.At(0, 0.2f, 0).Cylinder(0.9f, 0.9f, Paint.DarkSteel, segments: 10);
        mesh.At(0, 9.7f, 0).Flag(Paint.Red, 2.4f);
    }
}
