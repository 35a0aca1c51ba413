using Engine.Picture;

namespace Shaftwell.Scene;

/// <summary>A lamp that shows drones where to land.</summary>
internal sealed class DroneLight() : Part("Lamp", SharedMesh.Of(Draw), castsShadow: false)
{
    private const float DarkSize = 0.55f;

    /// <summary>How much of a flash is over; before it and after it the lamp glimmers.</summary>
    public void EnableLight(float lerpValue) =>
        Scale = new Vector3(lerpValue is >= 0 and < 1 ? float.Lerp(1.35f, DarkSize, lerpValue) : DarkSize);

    private static void Draw(MeshBuilder mesh) => mesh.Dome(0.42f, 0.5f, new Ink(0xFFF0B0, Surface.Glow, 1.2f), 8, 3);
}
