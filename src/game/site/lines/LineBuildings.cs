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
    private static readonly Vector2 RefineryPlot = new(15, 11);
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
        Refinery.Add(AdditionalCoinsWithProbability.Of(store));
        Add(wall);
        Add(site.Tower!.Put(Tower));
        Add(site.Refinery!.Put(Refinery));
        Add(site.Warehouse!.Put(CreateWarehouse(store.Line, models)));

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
    /// <param name="plot">Width and depth of the ground that it stands on.</param>
    /// <param name="building">Wears its model, tier by tier.</param>
    /// <param name="riches">What gathers around it, in the order in which it comes.</param>
    public static TappedBuilding Create(
        string name,
        SoundProfile sound,
        Vector3 size,
        Vector2 plot,
        UpgradedBuilding building,
        IReadOnlyList<Action<MeshBuilder, Palette, int>> riches) =>
        new(name, sound, size)
        {
            building,
            new Prosperity(building.Group, building.Palette, plot, riches),
            new UpgradeColliderNotifier { UpgradeGroup = building.Group },
        };

    private static TappedBuilding CreateTower(Line line, ProdlineAssetPack models, MineWall wall) => Create(
        "Tower", Sounds.MineTap, TowerSize, TowerPlot, Tiers(line.Mine.Group, models.Mine, models.Palette, wall), MineRiches.Pieces);

    private static TappedBuilding CreateRefinery(Line line, ProdlineAssetPack models, MineWall? wall) => Create(
        "Refinery",
        Sounds.RefineryTap,
        RefinerySize,
        RefineryPlot,
        Tiers(line.Refinery.Group, models.Refinery, models.Palette, wall),
        riches: []);

    private static TappedBuilding CreateWarehouse(Line line, ProdlineAssetPack models) => Create(
        "Warehouse",
        Sounds.WarehouseTap,
        WarehouseSize,
        WarehousePlot,
        new WarehouseVisualUpgrade { Group = line.Warehouse.Group, AssetPack = models.Warehouse, Palette = models.Palette },
        WarehouseRiches.Pieces);
}
