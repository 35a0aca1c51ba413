namespace Shaftwell.Scene;

/// <summary>
/// The yard of the emerald refinery: a crane carries liquid from the vat to the funnel, and wagons take emeralds from one
/// gate to another.
/// </summary>
public sealed class EmeraldFactoryAnimator : SceneObject
{
    private const int WagonsPerBatch = 4;
    private const float WagonSpeed = 1.6f;

    /// <summary>As long as the emeralds of a batch take to be counted.</summary>
    private const float SmokeSeconds = 18;

    /// <summary>One arrives each time that emeralds are counted.</summary>
    private const float SecondsBetweenWagons = 1.6f;

    private static readonly Vector3 FirstGate = new(114.4f, 0.3f, -104);
    private static readonly Vector3 SecondGate = new(111.8f, 0.3f, -98.6f);

    private readonly Furnace furnace;
    private readonly GantryCrane crane;
    private readonly VagonsCargoManager cargo;

    internal EmeraldFactoryAnimator(Furnace furnace)
        : base("Emerald Factory")
    {
        this.furnace = furnace;
        crane = new Place(121.8f, -103.2f, -112).Put(new GantryCrane());
        var train = new PieceStream
        {
            Create = () => new MineCart(Palette.Emerald),
            Count = 4,
            Speed = WagonSpeed,
            Every = SecondsBetweenWagons,
            Size = 0.78f,
            LooksAhead = true,
            Way = new Track([FirstGate, SecondGate]),
        };
        cargo = new VagonsCargoManager(train);
        var way = SecondGate - FirstGate;
        Add(new Part("Rails", SharedMesh.Of(DrawRails, way.Length()), FirstGate, isStanding: true) { Rotation = Looking.Along(way) });
        Add(crane);
        Add(new Place(118.6f, -104.5f, -22, 0.62f) { Height = 0.3f }.Put(new Hopper(Palette.Emerald)));
        Add(train);
    }

    /// <summary>A batch begins.</summary>
    public void CraneStart()
    {
        furnace.Stoke(SmokeSeconds);
        crane.Activate();
    }

    public void CraneStop() => crane.IsPaused = true;

    /// <summary>The emeralds of a batch are ready for the next wagons.</summary>
    public void SpawnVagons() => cargo.EnableCargo(WagonsPerBatch);

    /// <summary>Forgets the batches that were begun.</summary>
    public void Restart()
    {
        CraneStop();
        cargo.Clear();
    }

    private static void DrawRails(MeshBuilder mesh, float length)
    {
        foreach (var side in mesh.BothSides())
        {
            side.At(0.55f, 0, length / 2).Box(0.16f, 0.2f, length, Paint.Steel, 0);
        }

        for (var z = 0.4f; z < length; z += 0.9f)
        {
            mesh.At(0, -0.16f, z).Box(1.9f, 0.16f, 0.4f, Paint.Wood, 0);
        }

        DrawGate(mesh.At(0, -0.3f, -0.4f));
        DrawGate(mesh.At(0, -0.3f, length + 0.4f));
    }

    private static void DrawGate(MeshBuilder mesh)
    {
        mesh.RockPortal(Palette.Emerald, 3);
        mesh.At(0, 0.3f, 0).Box(2, 2.2f, 1.3f, Paint.Charcoal, 0);
    }
}
