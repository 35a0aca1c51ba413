using Engine.Meshes;

namespace Shaftwell.Scene;

/// <summary>Where drones are loaded and unloaded.</summary>
public sealed class LandingDeck : Building
{
    public LandingDeck(Palette palette)
        : base("LandingDeck", SharedMesh.Of(Draw, palette))
    {
    }

    private static void Draw(MeshBuilder mesh, Palette palette)
    {
        const int segments = 8;
        mesh.Cylinder(4.3f, 1.1f, Paint.DarkSteel, rim: 0.2f, segments: segments);
        mesh.At(0, 1.02f, 0).Cylinder(4.1f, 0.16f, palette.Sign, rim: 0.05f, segments: segments);
        mesh.At(0, 1.08f, 0).Cylinder(3.5f, 0.16f, Paint.White, rim: 0.05f, segments: segments);
        mesh.At(0, 1.14f, 0).Cylinder(3.1f, 0.16f, Paint.Asphalt, rim: 0.05f, segments: segments);
        mesh.At(0, 1.26f, 0, yaw: 45).Box(0.5f, 0.1f, 3, Paint.White, 0);
        mesh.At(0, 1.26f, 0, yaw: -45).Box(0.5f, 0.1f, 3, Paint.White, 0);

        foreach (var place in mesh.At(0, 1.16f, 0).Ring(8, 3.7f))
        {
            place.Dome(0.22f, 0.25f, Paint.Lamp, 6, 3);
        }
    }
}
