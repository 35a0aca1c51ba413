using Shaftwell.Production;

namespace Shaftwell.Scene;

/// <summary>
/// A digger scratches at the mesa. Belts fill drones there, bring their ore into the refinery, and rubies out of it to the
/// lorries.
/// </summary>
public sealed class RubyWorks : GemWorks
{
    private readonly HeadFrame headFrame = new();
    private readonly MountainConveyor mine = new();
    private readonly MountainErosion ridge = new();
    private readonly RubyHeap ore = new(Line.Ruby.Refinery.Capacity);
    private readonly GateTower gate = new();

    public RubyWorks()
        : base("Ruby Works")
    {
        Factory = new RubyFactory(Furnace);
        headFrame.Add(new MachinesJoy(Palette.Ruby, Line.Ruby.Mine.Speed, Line.Ruby.Mine.GemChance));
        headFrame.Add(new TierMachine(UpgradeGroups.RubyMine) { Radius = 5 });
        Add(new Place(109.2f, -27, -16, 1.35f) { Height = 7.2f }.Put(headFrame));
        Add(mine);
        Add(MakeWinch(Line.Ruby.Mine.Loading).At(103.6f, 0, -15.2f));
        Add(MakeWinch(Line.Ruby.Refinery.Unloading).At(135.2f, 0, 7.6f));
        Add(new Place(114.6f, -17).Put(ridge));
        Add(ore.At(140.6f, 1.15f, 12.2f));
        Add(Factory);
        Add(Places.RubyGate.Put(gate));
    }

    public RubyFactory Factory { get; }

    public override void ShowMine(float fill)
    {
        mine.Fill = fill;
        headFrame.IsWinding = fill < 1;
        ridge.IsDigging = fill < 1;
    }

    public override void ShowRefinery(float fill) => ore.Fill = fill;

    public override void LoadOre(float share, float load) => mine.Load(share);

    public override void LoadGems(float share) => gate.Serve(share);

    protected override void Follow(GemRefinery refinery)
    {
        ((RubyFactoryStats)refinery).Spawn.Add(Factory.StartProcessing);
        refinery.Restarted.Add(Factory.Clear);
    }

    /// <summary>Beside a landing deck, where drones are served faster with it.</summary>
    private static SceneObject MakeWinch(UpgradeTypes speed) => new("Winch")
    {
        Equipment.Piece(1, static () => Palette.Ruby.OfGear(1), Winch.Draw), new MachinesJoy(Palette.Ruby, speed) { RoomToGrow = Vector3.Zero },
    };
}
