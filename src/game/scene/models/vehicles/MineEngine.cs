/*
 * Draws the whole engine as one mesh that needs no palette, with boiler, chimney and lights
 * towards +Z and the cab behind.
 */
namespace Shaftwell.Scene;

/// <summary>The red toy engine of the mine railway.</summary>
public sealed class MineEngine() : Part("MineEngine", SharedMesh.Of(Draw))
{
    private static void Draw(MeshBuilder mesh)
    {
        mesh.At(0, 0.42f, 0).Box(1.6f, 0.4f, 3, Paint.Charcoal, 0);
        mesh.At(0, 0.8f, 0.7f).Box(1.5f, 0.9f, 1.5f, Paint.Red, 0.2f);
        mesh.At(0, 0.8f, -0.7f).Cab(1.7f, 1.4f, 1.1f, Paint.Red.Shade(1.05f));
        mesh.At(0, 1.6f, 0.9f).Cylinder(0.22f, 0.9f, Paint.Charcoal, 0.32f, segments: 8);
        // The boiler's front is at 0.7 + 0.75 = 1.45.
        mesh.At(0, 1.25f, 1.42f).Headlights(0.8f, 0.24f);
        mesh.RailWheels(Paint.Red, -0.9f, 0, 0.9f);
    }
}
