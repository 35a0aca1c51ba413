using System.Numerics;
using Engine.Motion;
using Engine.Scene;
using Shaftwell.Production;
using static Shaftwell.Production.UpgradeTypes;

namespace GameTests.Production;

/// <summary>The gold line without pictures: its real buildings, and vehicles that go by the clock.</summary>
public sealed class TimedGoldLine : SceneObject
{
    // The drives that the income figure counts with, at the first speed.
    private const double DumperTravel = 5;
    private const double LorryTravel = 10;

    private readonly EnvironmentModel units;
    private readonly double dumperSpeed;
    private readonly double lorrySpeed;
    private readonly LoadingPlace mineGate;
    private readonly LoadingPlace oreHopper;
    private readonly LoadingPlace warehouseRamp;
    private readonly LoadingPlace exchangeBay;
    private int dumpers;
    private int lorries;

    /// <param name="units">The player's units.</param>
    /// <param name="foundryClips">Moves the foundry; without it the foundry keeps its own time.</param>
    public TimedGoldLine(EnvironmentModel units, ClipPlayer? foundryClips = null)
        : base("Gold line")
    {
        this.units = units;
        dumperSpeed = units.GetAbility(GoldRefineryDumpersMovingSpeed);
        lorrySpeed = units.GetAbility(ExchangeLorriesMoveSpeed);

        Belt = new Conveyor { Route = new Track([Vector3.Zero, new Vector3(12, 0, 0)], isSmooth: false), Speed = 1.4f };
        Foundry = new Foundry { Conveyor = Belt };
        Refinery = new FactoryStats { MineStats = Mine, Foundry = Foundry };
        Add(new SceneObject("Mine") { Mine });
        Add(new SceneObject("Belt") { Belt });
        Add(foundryClips == null ? new SceneObject("Foundry") { Foundry } : new("Foundry") { foundryClips, Foundry });
        Add(new SceneObject("Refinery") { Refinery });
        Add(new SceneObject("Exchange") { Exchange });

        mineGate = Place(Mine, ResourceTypes.RawResource, GoldMineExcavator);
        oreHopper = Place(Refinery, ResourceTypes.RawResource, GoldRefineryDumpersUnloadSpeed);
        warehouseRamp = Place(Refinery, ResourceTypes.RefinedResource, GoldMine_Exchange_LoadingOptimization);
        exchangeBay = Place(Exchange, ResourceTypes.Gold, GoldMine_Exchange_UnloadingManagement);
        SendNewVehicles();
        units.Update.Add(_ => SendNewVehicles());
    }

    public MineStats Mine { get; } = new();

    public Conveyor Belt { get; }

    public Foundry Foundry { get; }

    public FactoryStats Refinery { get; }

    public ExchangeStats Exchange { get; } = new();

    private void SendNewVehicles()
    {
        for (; dumpers < units.GetLevel(Line.Gold.OreVehicles.Amount); dumpers++)
        {
            Send(Line.Gold.OreVehicles.Sizes[dumpers], mineGate, oreHopper, () =>
                DumperTravel * dumperSpeed / units.GetAbility(GoldRefineryDumpersMovingSpeed));
        }

        for (; lorries < units.GetLevel(Line.Gold.Lorries.Amount); lorries++)
        {
            Send(Line.Gold.Lorries.Sizes[lorries], warehouseRamp, exchangeBay, () =>
                LorryTravel * lorrySpeed / units.GetAbility(ExchangeLorriesMoveSpeed));
        }
    }

    private LoadingPlace Place(SaveableStats store, ResourceTypes goods, UpgradeTypes duration) =>
        new(store, goods, () => units.GetAbility(duration));

    private void Send(UpgradeTypes size, LoadingPlace from, LoadingPlace to, Func<double> travel) =>
        Add(new SceneObject(size.ToString())
        {
            new TimedVehicle { From = from, To = to, Capacity = () => units.GetAbility(size), Travel = travel },
        });
}
