using Engine;
using Engine.Scene;
using Shaftwell.Attic;
using Shaftwell.Production;
using Shaftwell.Scene;
using Shaftwell.Site;

namespace Gallery;

/// <summary>The diamond line with trucks that need no road, in a game of its own. They carry real goods.</summary>
internal static class TrucksPage
{
    private const int Tier = 3;
    private const int Trucks = 4;
    private const int Upgrades = 30;

    /// <param name="seconds">How long they have been at work.</param>
    public static SceneObject Open(double seconds)
    {
        var units = OpenedWindow.Start().Get<EnvironmentModel>();
        var line = Line.Diamond;

        foreach (var fleet in line.Warehouse.Fleets)
        {
            units.GetUnitModel(fleet.Amount)!.Level = Trucks;
        }

        foreach (var unit in (UpgradeTypes[])
            [line.Mine.Speed, line.Mine.Capacity, line.Refinery.Speed, line.Refinery.Capacity])
        {
            units.GetUnitModel(unit)!.Level = Upgrades;
        }

        var (mine, refinery, exchange) = (new DiamondMineStats(), new DiamondFactoryStats(), new ExchangeStats());
        var (palette, works) = (Palette.Diamond, GemWorks.Of(SiteLine.Diamond));
        works.Watch(mine, refinery);
        var pit = new DiamondPit(mine);
        var map = new SceneObject("Map")
        {
            new SiteLand(SiteLine.All),
            works,
            pit,
            Places.DiamondTower.Put(new SiteTower(palette, Tier)),
            Places.DiamondRefinery.Put(new SceneObject("Refinery") { new Shaftwell.Scene.Refinery(palette, Tier), works.Furnace }),
            Places.DiamondWarehouse.Put(new Warehouse(palette, Tier)),
        };
        var host = Host.Current;
        host.Scene.Add(map);
        host.Scene.Add(new SceneObject("Stores") { mine, refinery, exchange, new TrucksClicker() });
        var dumpers = new CareerLogic(TruckKind.MiningTruck, mine, refinery);
        dumpers.AddLoader(
            new DiamondExcavatorSmall { Loader = pit.Loader, RocksChunk = pit.Pile, DiamondMineStats = mine });
        host.Scene.Add(dumpers);
        host.Scene.Add(new CareerLogic(TruckKind.DiamondShippingTruck, refinery, exchange));
        host.Step(0.05);
        mine.Ore = mine.OreCapacity;

        for (var i = 0; i < seconds / 0.05; i++)
        {
            host.Step(0.05);
        }

        return new SceneObject("Trucks");
    }
}
