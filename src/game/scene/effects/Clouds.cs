using System.Numerics;
using Engine;
using Engine.Meshes;
using Engine.Picture;

namespace Shaftwell.Scene;

/// <summary>Clouds like cotton wool. Each comes out of the object that it is added to.</summary>
public static class Clouds
{
    private static readonly Colour White = 0xFFF8EA;
    private static readonly Colour Grey = 0xCFC8D8;
    private static readonly Colour Sand = 0xEBCF9F;

    private static Mesh Puff => SharedMesh.Of(static mesh => mesh.Lump(1, 0xFFFFFF, 0.08f, 0.1f));

    /// <summary>Rises from a chimney.</summary>
    public static Particles Smoke() => new()
    {
        Mesh = Puff,
        Tint = White,
        Rate = 1.6f,
        Life = 3.2f,
        Size = 0.95f,
        Velocity = new Vector3(0.5f, 2, 0),
        Spread = 0.25f,
    };

    /// <summary>Puffs out of a machine's exhaust.</summary>
    public static Particles Exhaust() => new()
    {
        Mesh = Puff,
        Tint = Grey,
        Rate = 5,
        Life = 0.5f,
        Size = 0.3f,
        Velocity = new Vector3(0, 1.8f, -0.6f),
        Spread = 0.2f,
    };

    /// <summary>Flies up behind wheels that hurry.</summary>
    public static Particles WheelDust() => new()
    {
        Mesh = Puff,
        Tint = Sand,
        Rate = 26,
        Life = 0.75f,
        Size = 0.62f,
        Velocity = new Vector3(0, 1.6f, -2),
        Spread = 1.1f,
    };

    /// <summary>Ore that slides down to one side.</summary>
    public static Particles Ore(Palette palette) => new()
    {
        Mesh = SharedMesh.Of(static (mesh, ink) => mesh.Lump(1, ink, 0.15f, 0.7f), palette.Ore),
        IsPlaying = true,
        Rate = 22,
        Life = 0.55f,
        Size = 0.34f,
        Velocity = new Vector3(2.6f, -1.4f, 0),
        Spread = 0.9f,
    };
}
