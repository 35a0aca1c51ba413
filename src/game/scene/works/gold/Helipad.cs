/*
 * Builds the landing place as one shared mesh: four stacked discs, a raised letter made of three
 * bars, and a ring of eight lamp domes.
 */
namespace Shaftwell.Scene;

/// <summary>Where the helicopter lands.</summary>
public sealed class Helipad() : Structure("Helipad", SharedMesh.Of(Draw))
{
    /// <summary>How high things on it stand.</summary>
    public const float Height = 0.9f;

    private static void Draw(MeshBuilder mesh)
    {
        const int segments = 28;
        mesh.Cylinder(5.2f, 0.7f, Paint.DarkSteel, rim: 0.2f, segments: segments);
        // Each disc is narrower than the one below and ends higher, at 0.7, 0.78, 0.84 and 0.9, so
        // a ring of each stays visible. The last top equals Height.
        mesh.At(0, 0.62f, 0).Cylinder(4.8f, 0.16f, Palette.Gold.Bright, rim: 0.05f, segments: segments);
        mesh.At(0, 0.68f, 0).Cylinder(4.3f, 0.16f, Paint.White, rim: 0.05f, segments: segments);
        mesh.At(0, 0.74f, 0).Cylinder(3.9f, 0.16f, Paint.Asphalt, rim: 0.05f, segments: segments);

        // The letter that pilots look for.
        mesh.At(-1.2f, 0.86f, 0).Box(0.7f, 0.1f, 3.8f, Paint.White, 0);
        mesh.At(1.2f, 0.86f, 0).Box(0.7f, 0.1f, 3.8f, Paint.White, 0);
        mesh.At(0, 0.86f, 0).Box(2, 0.1f, 0.7f, Paint.White, 0);

        // A radius of 4.55 puts the lamps midway across the gold ring, between 4.3 and 4.8.
        foreach (var place in mesh.At(0, 0.75f, 0).Ring(8, 4.55f))
        {
            place.Dome(0.26f, 0.28f, Paint.Lamp, 6, 3);
        }
    }
}
