using Shaftwell.Scene;

namespace Shaftwell.Vehicles;

/// <summary>Light before a vehicle and flames behind it, for all to see that it is better than usual.</summary>
internal sealed class Turbo : SceneObject
{
    private const float HalfWidth = 0.75f;
    private const double FlickerSeconds = 0.07;
    private const float ShortestFlame = 0.7f;

    // Both begin within the body, whatever its length.
    private static readonly Vector3 Front = new(0, 1.1f, 2.2f);
    private static readonly Vector3 Rear = new(0, 1, -2.2f);

    public Turbo()
        : base("Turbo")
    {
        var flames = new Part("Flames", SharedMesh.Of(DrawFlames), Rear, castsShadow: false);
        Add(new Part("Lights", SharedMesh.Of(DrawLights), Front, castsShadow: false));
        Add(flames);
        flames.AnimateScale(new Vector3(1, 1, ShortestFlame)).Over(FlickerSeconds).BackAndForth();
    }

    private static void DrawLights(MeshBuilder mesh)
    {
        foreach (var side in mesh.BothSides())
        {
            side.At(HalfWidth, 0, 0, pitch: 90).Cylinder(0.2f, 3.4f, Paint.Lamp, topRadius: 0.62f, segments: 8);
        }
    }

    private static void DrawFlames(MeshBuilder mesh)
    {
        foreach (var side in mesh.BothSides())
        {
            side.At(HalfWidth, 0, 0, pitch: -90).Cylinder(0.42f, 2.9f, Paint.Molten, topRadius: 0.04f, segments: 7);
        }
    }
}
