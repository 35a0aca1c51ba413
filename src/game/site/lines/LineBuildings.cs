using Shaftwell.Hud;
using Shaftwell.Production;
using Shaftwell.Scene;
using Shaftwell.Sound;

namespace Shaftwell.Site;

/// <summary>
/// The buildings that every line has, where its land has room for them. Each grows with what the player buys for it, feels taps
/// and opens its upgrades.
/// </summary>
internal sealed class LineBuildings : SceneObject
{
    private static readonly Vector3 TowerSize = new(6, 8, 6);
    private static readonly Vector3 RefinerySize = new(14, 7, 10);
    private static readonly Vector3 WarehouseSize = new(12, 6, 12);

    private static readonly Vector2 TowerPlot = new(7.4f, 7);
    private static readonly Vector2 WarehousePlot = new(13, 13);

    /// <param name="store">What the refinery holds. Its line has all the others, too.</param>
    public LineBuildings(RefineryStats store)
        : base("Buildings")
    {
        var site = SiteLine.Of(store.Line);
        var models = ProdlineAssetPack.Of(store.Line);
        var wall = new MineWall(site.Palette, site.Edges);
        Tower = CreateTower(store.Line, models, wall);
        var refineryWall = site.RefineryEdges.Count > 0 ? new MineWall(site.Palette, site.RefineryEdges) : null;
        Refinery = CreateRefinery(store.Line, models, refineryWall);
        Refinery.Add(store);
        var leftovers = AdditionalCoinsWithProbability.Of(store);
        Refinery.Add(leftovers);
        Add(wall);
        Add(site.Tower!.Put(Tower));
        Add(site.Refinery!.Put(Refinery));
        Add(site.Warehouse!.Put(CreateWarehouse(store.Line, models)));
        Add(new SiteSigns("Coins") { Content = { new CoinFlight(leftovers.Paid, () => leftovers.PayPlace) { IsRare = true } } });

        if (refineryWall != null)
        {
            Add(refineryWall);
        }

        if (site.RefineryTrough is { } trough)
        {
            Add(trough.Put(Trough(store, models.Palette)));
        }
    }

    /// <summary>Stands for the mine.</summary>
    public TappedBuilding Tower { get; }

    public TappedBuilding Refinery { get; }

    /// <summary>Shows how much ore a store holds, and grows with the room that is bought for it.</summary>
    public static OreTrough Trough(OreStore store, Palette palette)
    {
        var trough = new OreTrough(palette);
        trough.Add(new StoreGrowth(palette, store.CapacityUnit)
        {
            RoomToGrow = Vector3.Zero,
            Extended = extensions => trough.Extensions = extensions,
            Demonstrated = trough.Overflow,
        });
        trough.Add(Equipment.GoldFlag(new Vector3(-6.2f, 0, -2), 6.5f));
        trough.Add(new EachFrame(() => trough.Fill = store.Fill));
        return trough;
    }

    public static VisualUpgradeByTiers Tiers(
        UpgradeGroups group, BuildingAssetsPack models, Palette palette, MineWall? wall = null) =>
        new() { Group = group, AssetsPack = models, Palette = palette, Wall = wall };

    /// <param name="name">Finds it on the site.</param>
    /// <param name="sound">Answers a tap.</param>
    /// <param name="size">What can be tapped.</param>
    /// <param name="building">Wears its model, tier by tier.</param>
    public static TappedBuilding Create(string name, SoundProfile sound, Vector3 size, UpgradedBuilding building) =>
        new(name, sound, size) { building, new UpgradeColliderNotifier { UpgradeGroup = building.Group } };

    private static TappedBuilding CreateTower(Line line, ProdlineAssetPack models, MineWall wall)
    {
        var tower = Create("Tower", Sounds.MineTap, TowerSize, Tiers(line.Mine.Group, models.Mine, models.Palette, wall));
        tower.Add(new Prosperity(line.Mine.Group, models.Palette, TowerPlot, MineRiches.Pieces));
        return tower;
    }

    private static TappedBuilding CreateRefinery(Line line, ProdlineAssetPack models, MineWall? wall) => Create(
        "Refinery", Sounds.RefineryTap, RefinerySize, Tiers(line.Refinery.Group, models.Refinery, models.Palette, wall));

    private static TappedBuilding CreateWarehouse(Line line, ProdlineAssetPack models)
    {
        var (group, palette) = (line.Warehouse.Group, models.Palette);
        var house = new WarehouseVisualUpgrade { Group = group, AssetPack = models.Warehouse, Palette = palette };
        var warehouse = Create("Warehouse", Sounds.WarehouseTap, WarehouseSize, house);
        warehouse.Add(new Prosperity(group, palette, WarehousePlot, WarehouseRiches.Pieces));
        return warehouse;
    }
}
