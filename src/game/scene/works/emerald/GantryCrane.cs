namespace Shaftwell.Scene;

/// <summary>
/// A bridge along z. Its bucket dips into what stands below its near end and is tipped over what stands below the far
/// one, again and again; it only rests when it has come home empty.
/// </summary>
public sealed class GantryCrane : Part
{
    /// <summary>From one trip to the next. The last tenths it waits at home.</summary>
    private const float TripSeconds = 4.2f;

    /// <summary>From one end of a trip to the other.</summary>
    private const float Length = 3.4f;

    private const float Height = 6.2f;
    private const float ShortRope = 1.1f;
    private const float Depth = 2;

    private readonly Part trolley;
    private readonly Part rope;
    private readonly Part bucket;
    private readonly Part liquid;
    private float second;

    public GantryCrane()
        : base("Crane", SharedMesh.Of(DrawFrame), isStanding: true)
    {
        trolley = new Part("Trolley", SharedMesh.Of(DrawTrolley));
        rope = new Part("Rope", SharedMesh.Of(DrawRope), castsShadow: false);
        bucket = new Part("Bucket", SharedMesh.Of(DrawBucket));
        liquid = new Part("Liquid", SharedMesh.Of(DrawLiquid), castsShadow: false);
        bucket.Add(liquid);
        trolley.Add(rope);
        trolley.Add(bucket);
        Add(trolley);
        Add(new EachFrame(Work));
        Pose();
    }

    /// <summary>Whether it stops at the end of its trip.</summary>
    public bool IsPaused { get; set; } = true;

    public void Activate() => IsPaused = false;

    private void Work()
    {
        if (IsPaused && second == 0)
        {
            return;
        }

        second += Host.Current.Clock.Delta;

        if (second >= TripSeconds)
        {
            second = 0;
        }

        Pose();
    }

    private void Pose()
    {
        var dip = Smooth.Between(second, 0, 0.6f) - Smooth.Between(second, 0.8f, 1.4f);
        var over = Smooth.Between(second, 1.3f, 2.2f) - Smooth.Between(second, 2.9f, 3.9f);
        var tip = Smooth.Between(second, 2.2f, 2.5f) - Smooth.Between(second, 2.8f, 3.1f);
        var hang = ShortRope + (Depth * dip);
        trolley.Position = new Vector3(0, Height, Length * over);
        rope.Scale = new Vector3(1, hang, 1);
        bucket.Position = new Vector3(0, -hang, 0);
        bucket.Pitch = 97 * tip;
        liquid.Active = second is > 0.6f and < 2.5f;
    }

    private static void DrawFrame(MeshBuilder mesh)
    {
        foreach (var side in mesh.BothSides())
        {
            side.At(1.5f, 0, -1.3f, roll: 5).Box(0.34f, Height + 0.3f, 0.34f, Palette.Emerald.Warm, 0.08f);
            side.At(1.5f, 0, Length + 1.3f, roll: 5).Box(0.34f, Height + 0.3f, 0.34f, Palette.Emerald.Warm, 0.08f);
            side.At(0.72f, Height + 0.2f, Length / 2).Box(0.34f, 0.5f, Length + 3.4f, Palette.Emerald.Warm.Shade(1.08f), 0.1f);
        }

        mesh.At(0, Height + 0.2f, -1.5f).Box(2.2f, 0.4f, 0.3f, Paint.White, 0.08f);
        mesh.At(0, Height + 0.2f, Length + 1.5f).Box(2.2f, 0.4f, 0.3f, Paint.White, 0.08f);
    }

    private static void DrawTrolley(MeshBuilder mesh)
    {
        mesh.At(0, 0.35f, 0).Box(1.9f, 0.6f, 1.2f, Paint.White, 0.14f);
        mesh.At(0, 0.95f, 0).Beacon(Palette.Emerald.Bright);
    }

    private static void DrawRope(MeshBuilder mesh) => mesh.At(0, -1, 0).Cylinder(0.08f, 1, Paint.Charcoal, segments: 5);

    private static void DrawBucket(MeshBuilder mesh) => mesh.Lathe(
        [(0, -1.3f), (0.6f, -1.3f), (0.78f, -0.1f), (0.7f, -0.1f), (0.6f, -0.3f), (0, -0.3f)],
        band => band < 2 ? Paint.White : Paint.Charcoal,
        segments: 10);

    private static void DrawLiquid(MeshBuilder mesh) =>
        mesh.At(0, -0.28f, 0).Cylinder(0.6f, 0.14f, Palette.Emerald.Treasure, segments: 10);
}
