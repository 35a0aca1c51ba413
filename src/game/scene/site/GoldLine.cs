using System.Numerics;
using Engine.Motion;
using Engine.Scene;
using Shaftwell.Production;
using Shaftwell.Vehicles;

namespace Shaftwell.Scene;

/// <summary>
/// The line that every player owns. Ore goes from the quarry over the refinery's belt to the foundry, and lorries bring
/// its bars to the exchange.
/// </summary>
public sealed class GoldLine : SceneObject
{
    // The belt that stands over the road, from the refinery to the foundry.
    private static readonly Vector3 BeltBegin = new(-48.6f, 4.6f, -18.6f);
    private static readonly Vector3 BeltEnd = new(-52.2f, 4.4f, -8);

    public GoldLine()
        : base("GoldMine Career")
    {
        var belt = new Conveyor { Route = new Track([SiteMap.Origin + BeltBegin, SiteMap.Origin + BeltEnd]) };
        var foundry = new Production.Foundry { Conveyor = belt };
        Mine = new MineStats();
        Refinery = new FactoryStats { MineStats = Mine, Foundry = foundry };
        Exchange = new ExchangeStats
        {
            CoinsPopupLocation = SiteMap.ToWorld(Places.Exchange.Spot, height: 8),
        };
        Add(new GoldQuarry { Mine });
        Add(new SceneObject("Belt") { belt });
        Add(new SceneObject("Foundry") { foundry });
        Add(Places.GoldTower.Put(Growing("Tower", UpgradeGroups.GoldMine, tier => new SiteTower(Palette.Gold, tier))));
        Add(Places.GoldRefinery.Put(Growing(
            "Refinery", UpgradeGroups.GoldRefinery, tier => new Refinery(Palette.Gold, tier), Refinery)));
        Add(Places.Exchange.Put(Growing(
            "Exchange", UpgradeGroups.Exchange, tier => new Exchange(Palette.Gold, tier), Exchange)));
        Add(Places.GoldWarehouse.Put(new SceneObject("Warehouse")
        {
            new WarehouseVisualUpgrade
            {
                Warehouse = UpgradeGroups.GoldMineWarehouse,
                Stages = 5,
                CreateModel = stage => new Warehouse(Palette.Gold, stage),
            },
        }));
    }

    public MineStats Mine { get; }

    public FactoryStats Refinery { get; }

    public ExchangeStats Exchange { get; }

    /// <summary>A building that gets another model with each tier.</summary>
    private static SceneObject Growing(
        string name,
        UpgradeGroups group,
        Func<int, SceneObject> createModel,
        SaveableStats? store = null)
    {
        var building = new SceneObject(name)
        {
            new VisualUpgradeByTiers { UpgradeTypeTarget = group, CreateModel = createModel },
        };

        if (store != null)
        {
            building.Add(store);
        }

        return building;
    }
}
