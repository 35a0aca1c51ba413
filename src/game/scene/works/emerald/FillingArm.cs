namespace Shaftwell.Scene;

/// <summary>A standpipe whose boom swings over the hatch of a tanker and lets its hose down.</summary>
public sealed class FillingArm : SceneObject
{
    private const float Height = 4.3f;
    private const float Parked = 78;

    private readonly Part boom;
    private readonly Part hose;

    /// <param name="reach">From its foot to the hatch.</param>
    public FillingArm(float reach)
        : base("FillingArm")
    {
        boom = new Part("Boom", SharedMesh.Of(DrawBoom, reach), new Vector3(0, Height, 0));
        hose = new Part("Hose", SharedMesh.Of(DrawHose), new Vector3(0, 0, reach));
        boom.Add(hose);
        Add(new Part("Post", SharedMesh.Of(DrawPost)));
        Add(boom);
        boom.Add(Equipment.Piece(1, () => Palette.Emerald.OfGear(1), Winch.Draw, new Vector3(0, 0.1f, 0), size: 0.8f));
        Share = 0;
    }

    /// <summary>How much of a transfer is over; at 0 and at 1 it is parked.</summary>
    public float Share
    {
        set
        {
            var swing = Smooth.Between(value, 0, 0.16f) - Smooth.Between(value, 0.86f, 1);
            var drop = Smooth.Between(value, 0.14f, 0.2f) - Smooth.Between(value, 0.82f, 0.88f);
            boom.Yaw = Parked * (1 - swing);
            hose.Scale = new Vector3(1, 0.35f + (0.65f * drop), 1);
        }
    }

    /// <summary>How much of a load has flowed when so much of the time is over.</summary>
    public static float Flown(float share) => Math.Clamp((share - 0.18f) / (0.84f - 0.18f), 0, 1);

    private static void DrawPost(MeshBuilder mesh)
    {
        mesh.Cylinder(0.75f, 0.3f, Palette.Emerald.Plinth, segments: 10);
        mesh.Cylinder(0.3f, Height, Palette.Emerald.Warm, segments: 9);
        mesh.At(0, 1, 0).Cylinder(0.42f, 0.3f, Paint.White, segments: 9);
        mesh.At(0, 1.5f, 0.34f, pitch: 90).Cylinder(0.34f, 0.14f, Paint.Red, segments: 9);
    }

    private static void DrawBoom(MeshBuilder mesh, float reach)
    {
        mesh.At(0, -0.1f, 0).Ball(0.46f, Palette.Emerald.Warm.Shade(0.9f));
        mesh.At(0, -0.2f, reach / 2).Box(0.4f, 0.4f, reach + 0.4f, Palette.Emerald.Warm, 0.1f);
        mesh.At(0, 0.2f, reach / 2).Box(0.14f, 0.3f, reach * 0.8f, Paint.White, 0);
    }

    private static void DrawHose(MeshBuilder mesh)
    {
        mesh.At(0, -1.15f, 0).Cylinder(0.17f, 1.1f, Paint.Charcoal, segments: 7);
        mesh.At(0, -1.3f, 0).Cylinder(0.3f, 0.3f, Palette.Emerald.Treasure, segments: 8);
    }
}
