using System.Numerics;
using Shaftwell.Production;
using Shaftwell.Scene;
using Shaftwell.Sound;

namespace Shaftwell.Site;

/// <summary>
/// The buildings that every line has. Each grows with what the player buys for it, feels taps and opens its upgrades.
/// </summary>
internal static class LineBuildings
{
    private static readonly Vector3 TowerSize = new(6, 8, 6);
    private static readonly Vector3 RefinerySize = new(14, 7, 10);
    private static readonly Vector3 WarehouseSize = new(12, 6, 12);

    private static readonly Vector2 TowerPlot = new(7.4f, 7);
    private static readonly Vector2 RefineryPlot = new(15, 11);
    private static readonly Vector2 WarehousePlot = new(13, 13);

    /// <summary>Stands for the mine.</summary>
    public static TappedBuilding Tower(Line line, ProdlineAssetPack models) =>
        Create("Tower", Sounds.MineTap, TowerSize, TowerPlot, Tiers(line.Mine.Group, models.Mine, models.Palette));

    public static TappedBuilding Refinery(Line line, ProdlineAssetPack models) =>
        Create("Refinery", Sounds.RefineryTap, RefinerySize, RefineryPlot, Tiers(line.Refinery.Group, models.Refinery, models.Palette));

    public static TappedBuilding Warehouse(Line line, ProdlineAssetPack models) => Create(
        "Warehouse",
        Sounds.WarehouseTap,
        WarehouseSize,
        WarehousePlot,
        new WarehouseVisualUpgrade { Group = line.Warehouse.Group, AssetPack = models.Warehouse, Palette = models.Palette });

    public static VisualUpgradeByTiers Tiers(UpgradeGroups group, BuildingAssetsPack models, Palette palette) =>
        new() { Group = group, AssetsPack = models, Palette = palette };

    public static TappedBuilding Create(string name, SoundProfile sound, Vector3 size, Vector2 plot, Growth growth) =>
        new(name, sound, size)
        {
            growth,
            new Prosperity(growth.Group, growth.Palette, plot),
            new UpgradeColliderNotifier { UpgradeGroup = growth.Group },
        };
}
