using Shaftwell.Production;

namespace Shaftwell.Scene;

/// <summary>
/// The belt out of the ruby mesa. Between two drones lumps drop onto a heap at the deck's edge; while a drone hovers
/// there they come in a rush and hop into its basket.
/// </summary>
public sealed class MountainConveyor : SceneObject
{
    private static readonly ConveyorSetting Rush = new(MovingSpeed: 5, SpawnDelay: 0.16f, Lumps: 12);
    private static readonly ConveyorSetting Trickle = new(MovingSpeed: 1.6f, SpawnDelay: 1.2f, Lumps: 6);

    private static readonly RubyConveyorLine FromShaft = new(new(107.4f, 2.2f, -17.8f), new(107.8f, 3, -14));

    private readonly Belt belt = FromShaft.CreateBelt();
    private readonly PieceStream rush;
    private readonly RubyHeap heap = new(Line.Ruby.Mine.Capacity);

    public MountainConveyor()
        : base("Mountain Conveyor")
    {
        MountainConveyorSpawner = CreateLumps(Trickle, new Vector3(107.9f, 2.2f, -13.2f));
        rush = CreateLumps(Rush, new Vector3(107.9f, 3.7f, -12.4f), new Vector3(108, 2, -10.6f));
        Add(belt);
        Add(heap.At(107.9f, 1.15f, -13.2f));
        Add(MountainConveyorSpawner);
        Add(rush);
        Add(new EachFrame(Run));
    }

    /// <summary>How large the heap is, from 0 to 1. Nothing comes when it is full.</summary>
    public float Fill
    {
        get;
        set
        {
            field = value;
            heap.Fill = value;
        }
    }

    /// <summary>Lets the heap grow while no drone is there.</summary>
    private PieceStream MountainConveyorSpawner { get; }

    /// <param name="share">How much of the time is over in which a drone is filled.</param>
    public void Load(float share) => rush.Every = share is > 0.1f and < 0.42f ? Rush.SpawnDelay : 0;

    /// <param name="setting">How they come.</param>
    /// <param name="behindBelt">Where they go from the edge of the deck.</param>
    private static PieceStream CreateLumps(ConveyorSetting setting, params IEnumerable<Vector3> behindBelt) => new()
    {
        Create = OreLumps.Raw,
        Count = setting.Lumps,
        Speed = setting.MovingSpeed,
        Way = new Track([.. FromShaft.Way.Points, .. behindBelt]),
    };

    private void Run()
    {
        MountainConveyorSpawner.Every = Fill < 1 && rush.Every == 0 ? Trickle.SpawnDelay : 0;
        belt.MovingSpeed = rush.UnderWay > 0 ? Rush.MovingSpeed : MountainConveyorSpawner.UnderWay > 0 ? Trickle.MovingSpeed : 0;
    }

    private readonly record struct ConveyorSetting(float MovingSpeed, float SpawnDelay, int Lumps);
}
