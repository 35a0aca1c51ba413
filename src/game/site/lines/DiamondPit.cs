using Shaftwell.Production;
using Shaftwell.Scene;
using Shaftwell.Vehicles;

namespace Shaftwell.Site;

/// <summary>The pit of the diamond mine: the digger mills it away, the bulldozer brings what breaks off to the pile.</summary>
public sealed class DiamondPit : OpenPit
{
    private static readonly Place LoaderPlace = new(39.2f, -97, 19);

    /// <param name="mine">Gets the ore that the bulldozer brings.</param>
    public DiamondPit(DiamondMineStats mine)
        : base("Pit", Quarry.Diamond, PitPlan.CutRadius, Clouds.MillingDust(), "_diamond")
    {
        var digger = new Digger() { Scale = new Vector3(1.12f) };
        var bulldozer = new Bulldozer(Palette.Diamond) { Scale = new Vector3(0.8f) };
        var chunks = new DiamondMineRockChunksField();
        var driver = new DiamondBulldozerRouteFollower();
        var route = new DiamondBulldozerRoute();
        Digging = new DiamondMineDiggingManager
        {
            LevelBinder = Binder,
            DiamondDigger = new DiamondDigger { DrawController = Drawing },
            Bulldozer = new DiamondBulldozer
            {
                Model = bulldozer,
                RouteFollower = driver,
                BulldozerRoute = route,
                Pile = Pile,
            },
            RocksChunksField = chunks,
        };
        Digging.BulldozerUnloadedAction.Add(mine.OnBulldozerUnloaded);
        digger.Add(Digging.DiamondDigger);
        digger.Add(new MachinesJoy(Palette.Diamond, Line.Diamond.Mine.Speed) { Height = 5 });
        digger.Add(new TierMachine(UpgradeGroups.DiamondMine) { Radius = 5.5f });
        digger.Add(Brush.At(0, 0, PitPlan.CutReach));
        digger.Add(new SceneObject("Dust") { Drawing.Dust }.At(0, 0.4f, 2.6f));
        bulldozer.Add(new MachinesJoy(
            Palette.Diamond,
            UpgradeTypes.Diamond_Mine_BulldozerMoveSpeed,
            UpgradeTypes.Diamond_Mine_BulldozerLoadUnloadDuration,
            UpgradeTypes.Diamond_Mine_GiantOreDumpsChance) { Height = 5 });
        bulldozer.Add(driver);
        bulldozer.Add(Digging.Bulldozer);
        Loader.AnswerFor(Line.Diamond.Mine.Loading);
        Add(new PitRamp());
        Add(Places.DiamondPile.Put(new SceneObject("Store")
        {
            new PileYard(),
            PileYard.Boards(),
            Equipment.GoldFlag(new Vector3(-2.3f, 1.5f, -1.7f), 1),
            new RockPile() { Pile },
            new StoreGrowth(Palette.Diamond, mine.CapacityUnit) { RoomToGrow = new Vector3(0.5f, 1, 0.3f) },
        }));
        Add(Loader);
        Add(new SceneObject("Chunks") { chunks });
        Add(route);
        Add(digger);
        Add(bulldozer);
        Add(Digging);
    }

    public DiamondMineDiggingManager Digging { get; }

    /// <summary>Loads whoever comes for the rocks of the pile.</summary>
    public Loader Loader { get; } = LoaderPlace.Put(new Loader(Palette.Diamond));

    public RocksChunk Pile { get; } = new();

    /// <summary>Lets the loader fill the dumpers that wait at a load point. Their ore comes in heaps, with nothing to load in between.</summary>
    public void Serve(SupplyTriggerBase loadPoint)
    {
        loadPoint.WaitsForGoods = true;
        Add(new SmallExcavator { SupplyTriggerBase = loadPoint, Loader = Loader, RocksChunk = Pile });
    }
}
