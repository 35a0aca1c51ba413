using Shaftwell.Production;

namespace Shaftwell.Scene;

/// <summary>
/// What an exchange gets with all that is bought there. Each upgrade has a thing of its own, which stays and grows. How fast the lorries are shows
/// on them.
/// </summary>
internal static class ExchangeFittings
{
    /// <summary>
    /// The towers of each tier: how many floors they get, and how large what stands on them is. They frame the house, and never dwarf it. A tier
    /// sells so many levels for each tower, after those that came before.
    /// </summary>
    private static readonly (int Floors, float Top, int Before, int Levels)[] Towers =
        [(3, 0.75f, 0, 6), (4, 0.9f, 4, 8), (5, 0.95f, 10, 15), (5, 1, 23, 32)];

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

    /// <summary>
    /// Each tier builds it anew of another treasure, floor by floor, and each floor gets a gallery before the next. Where more is sold than there
    /// is room for, the walls are richer in between.
    /// </summary>
    private static void DrawTower(MeshBuilder tower, Ink wall, int tier, int turn)
    {
        const float width = 3, galleryHeight = 0.45f;
        var (floors, top, before, levels) = Towers[tier - 1];
        var step = Math.Max(turn - before, 1);
        var pieces = Math.Min(((step * floors * 2) + levels - 1) / levels, floors * 2);
        var ink = wall.Enriched(tier - 1 + step - Math.Min(step, pieces));
        var roof = tower.Floors((pieces + 1) / 2, width, ink);

        for (var gallery = 1; gallery <= pieces / 2; gallery++)
        {
            var edge = tower.At(0, (gallery * Works.FloorHeight) - galleryHeight, 0);
            edge.Box(width + 1, galleryHeight, width + 1, Paint.Gold, 0.1f);
        }

        Pinnacles.Crown(roof.At(0, 0, 0, scale: top));
    }
}
