using Engine.Picture;
using Shaftwell.Production;

namespace Shaftwell.Scene;

/// <summary>The small wheel loader that takes ore from the pile before it and fills a waiting dumper.</summary>
public sealed class Loader : SceneObject
{
    /// <summary>The signal that lets it load, once or over and over.</summary>
    public const string LoadRocksAnimatorValue = "LoadRocksToVehicle";

    /// <summary>The moment when the bucket is full.</summary>
    public const string Grabbed = "RockGrabbed";

    /// <summary>The moment when the bucket is empty again.</summary>
    public const string Emptied = "RocksLoaded";

    /// <summary>How long one load takes at speed 1.</summary>
    public const double LoadSeconds = 8.2;

    private const string Loading = "Load";
    private const float BucketReach = 4;
    private const int FallingRocks = 12;

    /// <summary>A wider bucket would hit the cab of whoever it fills.</summary>
    private static readonly Vector3 RoomToGrow = new(0.1f);

    /// <summary>How often it digs for joy, and how long that takes.</summary>
    private const int Digs = 3;

    private const double SecondsToDig = 1.5;

    private static readonly AxleLook Wheels = new(0.72f, 0.6f, 2, Paint.White);

    private readonly Palette palette;
    private readonly Chassis machine;
    private readonly Part arm;
    private readonly Part bucket;
    private readonly Particles falling;

    public Loader(Palette palette)
        : base("Loader")
    {
        this.palette = palette;
        falling = Clouds.FallingOre(palette);
        arm = new Part("Arm", SharedMesh.Of(DrawArm, palette), new Vector3(0, 1.35f, 0.9f));
        bucket = new Part("Bucket", SharedMesh.Of(DrawBucket), new Vector3(0, -0.9f, 2.25f));
        Rocks = new Part("Rocks", SharedMesh.Of(DrawRocks, palette));
        machine = new Chassis("Machine", SharedMesh.Of(DrawBody, palette), Wheels, 1.15f, -1.15f);
        bucket.Add(Rocks);
        bucket.Add(new SceneObject("Falling") { falling }.At(0, -0.2f, 1));
        arm.Add(bucket);
        bucket.Add(Equipment.Piece(Extra.EachTime, FindInk, DrawLargeBucket, room: 0));
        machine.Body.Add(arm);
        machine.Body.Add(Equipment.Chimneys(2, FindInk, new Vector3(0, 1.9f, -1.2f), 0.7f));
        machine.Body.Add(Equipment.Ballast(3, FindInk, new Vector3(0, 1.3f, -2.3f), 0.6f));
        machine.Body.Add(Equipment.Crown(new Vector3(0, 3.1f, 0.35f), new Vector2(1.5f, 1.3f)));
        Add(machine);
        Player = new ClipPlayer
        {
            Clips =
            [
                new Clip(Loading, LoadSeconds, Load)
                {
                    StartsOn = LoadRocksAnimatorValue, Repeats = true, Moments = [(1.9, Grabbed), (5.3, Emptied)],
                },
            ],
        };
        Player.On(Emptied).Add(() => falling.Burst(FallingRocks));
        Add(Player);
        Load(0);

        Ink FindInk() => palette.Warm;
    }

    public ClipPlayer Player { get; }

    /// <summary>What is in the bucket.</summary>
    public SceneObject Rocks { get; }

    /// <summary>Where the dumper waits, seen from the loader.</summary>
    public Vector3 Vehicle { get; set; } = new(6, 0, -3);

    /// <summary>The same in the world.</summary>
    public Vector3 VehiclePlace => Vector3.Transform(Vehicle, WorldMatrix);

    /// <summary>Turns to the place in the world where a dumper waits.</summary>
    public void Face(Vector3 place)
    {
        if (Matrix4x4.Invert(WorldMatrix, out var toLoader))
        {
            Vehicle = Vector3.Transform(place, toLoader) with { Y = 0 };
        }
    }

    /// <summary>Lets it answer what makes it faster. The player sees that together with the vehicle that it fills.</summary>
    public void AnswerFor(UpgradeTypes speed) =>
        Add(new MachinesJoy(palette, speed) { Body = machine, RoomToGrow = RoomToGrow, Rejoiced = ShowZeal, FindCustomer = () => VehiclePlace });

    /// <summary>Digs into the pile as fast as it can, unless it has a vehicle to load.</summary>
    private void ShowZeal()
    {
        falling.Burst(FallingRocks);
        this.Animate("digging", static () => 0f, Dig, Digs).Over(SecondsToDig);
    }

    private void Dig(float times)
    {
        if (!Player.IsPlaying(Loading))
        {
            var lift = (1 - MathF.Cos(times * MathF.Tau)) / 2;
            machine.Position = new Vector3(0, 0, 0.7f * MathF.Sin(times * MathF.Tau));
            arm.Pitch = -60 * lift;
            bucket.Pitch = 30 * lift;
        }
    }

    /// <summary>Into the pile, over to the vehicle and back.</summary>
    private void Load(float second)
    {
        var push = Smooth.Between(second, 0, 1.2f) - Smooth.Between(second, 2, 3.2f);
        var turn = Smooth.Between(second, 2.4f, 4) - Smooth.Between(second, 5.7f, 7.2f);
        var lift = Smooth.Between(second, 1.6f, 3.6f) - Smooth.Between(second, 6, 7.6f);
        var scoop = Smooth.Between(second, 1, 1.9f) - Smooth.Between(second, 4.5f, 5.1f);
        var tip = Smooth.Between(second, 4.5f, 5.1f) - Smooth.Between(second, 5.6f, 6.4f);
        var way = MathF.Max(0, new Vector2(Vehicle.X, Vehicle.Z).Length() - (BucketReach * machine.Scale.Z));

        // On a long way it first backs out of the cell, or it would drive through the walls.
        var detour = 0.24f * way * MathF.Sin(turn * MathF.PI);
        machine.Yaw = turn * Vehicle.Yaw();
        machine.Position = (Vector3.UnitZ * ((push * 0.7f) - detour)) + (machine.Forward * way * turn * turn);
        arm.Pitch = -66 * lift;
        bucket.Pitch = (-29 * scoop) + (54 * lift) + (80 * tip);
    }

    private static void DrawBody(MeshBuilder mesh, Palette palette)
    {
        var ink = palette.Warm;
        mesh.At(0, 0.6f, 0).Box(1.5f, 0.5f, 3.6f, Paint.Charcoal, 0);
        mesh.At(0, 0.9f, -1).Box(1.8f, 1.1f, 1.7f, ink, 0.26f, topWidth: 0.94f, topDepth: 0.94f);
        mesh.At(0, 1.1f, -1.85f).Grille(1.3f, 0.5f);
        mesh.At(0, 1.3f, 0.35f).Cab(1.5f, 1.45f, 1.3f, ink.Shade(1.06f));
        mesh.At(0, 2.95f, 0.1f).Beacon(palette.Bright);
    }

    private static void DrawArm(MeshBuilder mesh, Palette palette)
    {
        Vector2[] side =
        [
            new(-0.2f, -0.2f), new(0.1f, -0.28f), new(1.4f, -0.3f), new(2.1f, -0.9f),
            new(2.35f, -0.7f), new(1.6f, 0.1f), new(0, 0.25f),
        ];

        foreach (var arm in mesh.Row(2, 1.1f))
        {
            arm.At(0, 0, 0, yaw: -90).Plate(side, 0.26f, palette.Warm, palette.Warm.Shade(1.1f), 0.06f);
        }
    }

    private static void DrawBucket(MeshBuilder mesh) => DrawBucket(mesh, Paint.DarkSteel, Paint.Steel);

    /// <summary>Higher each time, but hardly wider: it has to fit into the cells of the ore, and behind the cabs of dumpers.</summary>
    private static void DrawLargeBucket(MeshBuilder mesh, MachineCoat coat)
    {
        const int sizes = 11;
        var inside = new Vector3(0, -0.25f, 0.15f);
        DrawBucket(mesh.At(inside).Stretch(1.02f, 1.4f + (0.06f * Math.Min(coat.Turn, sizes)), 1.35f).At(-inside), coat.Ink, coat.Trim);

        foreach (var tooth in mesh.At(0, -0.5f, 1.8f).Row(5, 0.6f))
        {
            tooth.Box(0.3f, 0.2f, 0.5f, Paint.White, 0);
        }
    }

    private static void DrawBucket(MeshBuilder mesh, Ink face, Ink edge)
    {
        Vector2[] shell =
        [
            new(-0.1f, 0.6f), new(0.1f, 0.7f), new(0.25f, -0.15f),
            new(1.2f, -0.25f), new(1.25f, -0.4f), new(-0.05f, -0.42f),
        ];
        Vector2[] cheek = [new(-0.1f, 0.6f), new(0.1f, 0.7f), new(1.25f, -0.4f), new(-0.05f, -0.42f)];
        mesh.At(0, 0, 0, yaw: -90).Plate(shell, 2.7f, face, edge, 0.06f);

        foreach (var end in mesh.Row(2, 2.6f))
        {
            end.At(0, 0, 0, yaw: -90).Plate(cheek, 0.14f, edge, rim: 0.04f);
        }
    }

    private static void DrawRocks(MeshBuilder mesh, Palette palette)
    {
        mesh.At(0, 0.1f, 0.5f).Lump(1.15f, 0.5f, 0.55f, palette.Ore, 0.12f, 0.7f);
        mesh.At(0.3f, 0.6f, 0.55f).Lump(0.22f, palette.Treasure, 0.1f, 0.8f);
        mesh.At(-0.5f, 0.52f, 0.7f).Lump(0.2f, palette.Treasure, 0.1f, 0.8f);
    }
}
