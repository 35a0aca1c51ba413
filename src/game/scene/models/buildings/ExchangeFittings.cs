using Shaftwell.Production;

namespace Shaftwell.Scene;

/// <summary>
/// What an exchange gets with all that is bought there. Each upgrade has a thing of its own, which stays and grows. How fast the lorries are shows
/// on them.
/// </summary>
internal static class ExchangeFittings
{
    /// <summary>So many floors the towers of each tier can have, and so large is what stands on them: they frame the house, and never dwarf it.</summary>
    private static readonly (int Floors, float Top)[] Towers = [(3, 0.75f), (4, 0.9f), (5, 0.95f), (5, 1)];

    /// <param name="exchange">Wears all of it.</param>
    /// <param name="palette">The production line.</param>
    /// <param name="tier">From 1.</param>
    public static void Fit(Exchange exchange, Palette palette, int tier)
    {
        var toTower = tier == Building.Tiers ? 6 : 5.2f;
        exchange.EquipFor(
            UpgradeTypes.ExchangeCoinsTrading,
            MakeTower(1, () => palette.OfRank.Cool, tier, -toTower),
            MakeTower(2, () => palette.OfRank.Noble, tier, toTower));
        exchange.EquipFor(UpgradeTypes.GoldMine_Exchange_UnloadingManagement, Stocks.Of(Stocks.DrawCrane, palette, new(-5.2f, 4.6f)));
        exchange.EquipFor(UpgradeTypes.GoldMine_Exchange_LoadingOptimization, Stocks.Of(Stocks.DrawCrates, palette, new(8.4f, 2.6f)));
        exchange.EquipFor(UpgradeTypes.BonusCoinsPerTime, Stocks.Of(Stocks.DrawFortune, palette, new(4.6f, 4.3f)));
        exchange.EquipFor(UpgradeTypes.GoldMine_Exchange_MiracleDeal, Stocks.Of(Stocks.DrawStar, palette, new(1, 5.1f)));
    }

    private static Extra MakeTower(int order, Func<Ink> wall, int tier, float x) =>
        new(order, turn => SharedMesh.Of(DrawTower, wall(), tier, turn), new Vector3(x, Houses.PlinthHeight, -1.5f), isStanding: true) { Room = Vector3.Zero };

    /// <summary>Floor by floor. When it can get no higher, it becomes richer.</summary>
    private static void DrawTower(MeshBuilder tower, Ink wall, int tier, int turn)
    {
        var (most, top) = Towers[tier - 1];
        Pinnacles.Crown(tower.Floors(Math.Min(turn, most), 3, wall.Enriched(turn - most)).At(0, 0, 0, scale: top));
    }
}
