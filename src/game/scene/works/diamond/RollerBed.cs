namespace Shaftwell.Scene;

/// <summary>Eight rollers between the hopper and a small house in the refinery's yard, and the rocks on them.</summary>
public sealed class RollerBed : Part
{
    private const int RollerCount = 8;
    private const float Height = 1.5f;
    private const float Spacing = 0.72f;

    private static readonly Vector3 Begin = new(6.8f, Height, -114.9f);
    private static readonly Vector3 Way = new Vector3(1.2f, Height, -112.4f) - Begin;
    private static readonly float Length = Way.Length();

    /// <summary>Where rocks fall out of the hopper.</summary>
    private static readonly Vector3 SpawnPoint = new(0, 1.3f, -0.9f);

    public RollerBed()
        : base("RollerBed", SharedMesh.Of(Draw), isStanding: true)
    {
        Position = Begin;
        Rotation = Looking.Along(Way);
        Rollers =
        [
            .. Enumerable.Range(0, RollerCount).Select(i =>
                new Part("Roller", SharedMesh.Of(DrawRoller), new Vector3(0, 0, 0.4f + (i * Spacing)), castsShadow: false)),
        ];

        foreach (var roller in Rollers)
        {
            Add(roller);
        }

        Rocks = new PieceStream
        {
            Create = DiamondPhysicRock.Create,
            Count = 50,
            Speed = 1.3f,

            // Down onto the rollers, and along them.
            Way = new Track([SpawnPoint, new(0, 0.25f, 0.3f), new(0, 0.25f, Length)]),
        };
        Add(Rocks);
    }

    public IReadOnlyList<SceneObject> Rollers { get; }

    public PieceStream Rocks { get; }

    private static void Draw(MeshBuilder mesh)
    {
        foreach (var side in mesh.BothSides())
        {
            side.At(0.98f, -0.35f, Length / 2).Box(0.28f, 0.62f, Length + 0.4f, Palette.Diamond.Warm, 0.08f);
            side.At(0.98f, 0.24f, Length / 2).Box(0.32f, 0.1f, Length + 0.4f, Paint.White, 0);
            side.At(0.95f, -Height, 0.8f).Box(0.26f, Height - 0.3f, 0.26f, Paint.Steel, 0);
            side.At(0.95f, -Height, Length - 1.2f).Box(0.26f, Height - 0.3f, 0.26f, Paint.Steel, 0);
        }

        mesh.At(0, -0.5f, Length / 2).Box(1.8f, 0.12f, Length, Paint.Charcoal, 0);
        var house = mesh.At(0, -Height, Length + 0.4f);
        house.RockPortal(Palette.Diamond, 3.5f);
        house.At(0, Height - 0.2f, -0.55f).Box(1.8f, 1.5f, 0.2f, Paint.Charcoal, 0);
    }

    private static void DrawRoller(MeshBuilder mesh)
    {
        mesh.At(-0.9f, 0, 0, roll: -90).Cylinder(0.27f, 1.8f, Paint.Steel, rim: 0, segments: 8);
        mesh.At(0, 0.17f, 0).Box(1.7f, 0.13f, 0.16f, Paint.Helmet, 0);
    }
}
