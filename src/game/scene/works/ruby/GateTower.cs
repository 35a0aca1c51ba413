/*
 * Shows a lorry being loaded at a small tower. The owner reports progress through Serve, which
 * sets a target for the doors and decides whether gems may set off. TowerDoors then turns both
 * leaves over time in its own Update, and the gem stream follows a fixed track from inside the
 * tower to the lorry's bed. Serve reads how far the doors are open, so it has to be called again
 * and again while a lorry waits.
 */
namespace Shaftwell.Scene;

/// <summary>A small tower that opens for a lorry. As long as it waits, gems ride out and hop onto its bed.</summary>
public sealed class GateTower : Part
{
    private const float SecondsBetweenGems = 0.25f;

    private readonly TowerDoors doors;
    private readonly PieceStream gems;

    public GateTower()
        : base("GateTower", SharedMesh.Of(Draw), isStanding: true)
    {
        // The order matters: TowerDoors gives its first door negative yaw and its second positive,
        // so swapped doors would swing the other way.
        var (left, right) = (CreateDoor(-1), CreateDoor(1));
        doors = new TowerDoors(left, right);
        // The track starts behind the front wall, runs level just above the belt, then rises by 1
        // and falls again for the hop. At this speed, gems 0.25 seconds apart ride 0.85 apart.
        gems = new PieceStream
        {
            Create = OreLumps.Gem,
            Count = 8,
            Speed = 3.4f,
            Way = new Track([new(0, 1.4f, 0.6f), new(0, 1.4f, 3), new(0, 2.4f, 3.9f), new(0, 1.4f, 4.9f)]),
        };
        Add(left);
        Add(right);
        Add(doors);
        Add(gems);
    }

    /// <param name="share">How much of the time is over in which a lorry is loaded.</param>
    public void Serve(float share)
    {
        if (share < 1)
        {
            doors.Open();
        }
        else
        {
            doors.Close();
        }

        // Gems wait until the doors are more than 0.6 open, so they do not pass through closed
        // leaves. A single call with shut doors leaves this at 0; a later one has to start the
        // stream.
        gems.Every = share < 1 && doors.Weight > 0.6f ? SecondsBetweenGems : 0;
    }

    private static Part CreateDoor(int side) =>
        new Part("Door", SharedMesh.Of(DrawDoor, side)).At(side * 0.95f, 0.9f, 1.55f);

    private static void Draw(MeshBuilder mesh)
    {
        mesh.Slab(Outlines.Round(3.9f, 3.9f, 0.4f), 0, 0.3f, Palette.Ruby.Plinth, Palette.Ruby.PlinthSide, 0.1f);
        mesh.At(0, 0.3f, 0).Box(3, 4.6f, 3, Palette.Ruby.Wall, 0.16f);
        mesh.At(0, 0.3f, 0).Box(3.14f, 0.5f, 3.14f, Paint.DarkSteel, 0.08f);
        mesh.At(0, 4.6f, 0).Box(3.5f, 0.4f, 3.5f, Palette.Ruby.Cool, 0.1f);
        mesh.At(0, 5, 0).Box(3.3f, 1.6f, 3.3f, Palette.Ruby.Cool, 0.1f, topWidth: 0.1f, topDepth: 0.1f);
        mesh.At(0, 6.5f, 0).Ball(0.26f, Palette.Ruby.Treasure, 8, 5);
        mesh.At(0, 0.8f, 1.48f).Box(2, 2.3f, 0.1f, Paint.Charcoal, 0);
        mesh.At(0, 3.5f, 1.5f).Window(0.9f, 0.7f);
        mesh.At(0, 0.9f, 2.5f).Box(1.3f, 0.4f, 2.2f, Paint.Charcoal, 0.08f);

        foreach (var side in mesh.BothSides())
        {
            side.At(0.75f, 0.8f, 2.5f).Box(0.2f, 0.75f, 2.3f, Palette.Ruby.Warm, 0.06f);
            side.At(0.6f, 0, 3.2f).Box(0.2f, 0.9f, 0.2f, Paint.Steel, 0);
        }
    }

    private static void DrawDoor(MeshBuilder mesh, int side)
    {
        // The panel lies to the inner side of its origin, which makes the outer edge the hinge.
        // For side 1 it covers x from 0 to 0.94 in the tower, so the two leaves meet in the
        // middle.
        mesh.At(-side * 0.48f, 0, 0).Box(0.94f, 2.2f, 0.16f, Palette.Ruby.Noble, 0.06f);
        mesh.At(-side * 0.8f, 1, 0.12f).Box(0.12f, 0.4f, 0.1f, Paint.Helmet, 0);
    }
}
