using Shaftwell.Production;

namespace Shaftwell.Scene;

/// <summary>Pumps fill the tanks, arms fill and drain the tankers, and the yard of the refinery does the rest.</summary>
public sealed class EmeraldWorks : GemWorks
{
    private readonly PumpJack[] pumps = [new(), new(), new()];
    private readonly GlassTanks tanks = new();
    private readonly Vat vat = new();
    private readonly FillingArm fillingArm = new(3.6f);
    private readonly FillingArm drainingArm = new(4.1f);
    private float inMine;
    private float taken;
    private float inRefinery;
    private float brought;

    public EmeraldWorks()
        : base("Emerald Works")
    {
        Animator = new EmeraldFactoryAnimator(Furnace);
        pumps[0].Add(new MachinesJoy(Palette.Emerald, Line.Emerald.Mine.Speed, Line.Emerald.Mine.GemChance));
        fillingArm.Add(new MachinesJoy(Palette.Emerald, Line.Emerald.Mine.Loading) { RoomToGrow = Vector3.Zero });
        drainingArm.Add(new MachinesJoy(Palette.Emerald, Line.Emerald.Refinery.Unloading) { RoomToGrow = Vector3.Zero });
        Array.ForEach(pumps, static pump => pump.Add(new TierMachine(UpgradeGroups.EmeraldMine) { Radius = 4.3f }));
        tanks.Add(new StoreGrowth(Palette.Emerald, Line.Emerald.Mine.Capacity) { RoomToGrow = new Vector3(0.3f, 1.5f, 0.3f) });
        vat.Add(new StoreGrowth(Palette.Emerald, Line.Emerald.Refinery.Capacity) { RoomToGrow = new Vector3(0.4f, 1, 0.4f) });
        Add(Places.FirstPump.Put(pumps[0]));
        Add(Places.SecondPump.Put(pumps[1]));
        Add(Places.ThirdPump.Put(pumps[2]));
        Add(Places.EmeraldTanks.Put(tanks));
        Add(new Place(129.5f, -77, -93).Put(fillingArm));
        Add(new Place(122.6f, -107.2f, 118).Put(drainingArm));
        Add(new Place(121.8f, -103.2f).Put(vat));
        Add(Animator);
    }

    public EmeraldFactoryAnimator Animator { get; }

    public override void ShowMine(float fill)
    {
        inMine = fill;
        ShowTanks();

        foreach (var pump in pumps)
        {
            pump.IsPumping = fill < 1;
        }
    }

    public override void ShowRefinery(float fill)
    {
        inRefinery = fill;
        ShowVat();
    }

    public override void LoadOre(float share, float load)
    {
        fillingArm.Share = share;
        taken = Flown(share, load);
        ShowTanks();
    }

    public override void UnloadOre(float share, float load)
    {
        drainingArm.Share = share;
        brought = Flown(share, load);
        ShowVat();
    }

    protected override void Follow(GemRefinery refinery)
    {
        var emeralds = (EmeraldFactoryStats)refinery;
        emeralds.CraneStart.Add(Animator.CraneStart);
        emeralds.CraneStop.Add(Animator.CraneStop);
        emeralds.SpawnVagons.Add(Animator.SpawnVagons);
        emeralds.Restarted.Add(Animator.Restart);
    }

    /// <summary>What has flowed during a transfer. When it is over, the store itself has changed.</summary>
    private static float Flown(float share, float load) => share < 1 ? load * FillingArm.Flown(share) : 0;

    private void ShowTanks() => tanks.Fill = inMine - taken;

    private void ShowVat() => vat.Fill = inRefinery + brought;
}
