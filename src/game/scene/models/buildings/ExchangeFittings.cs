using Shaftwell.Production;

namespace Shaftwell.Scene;

/// <summary>
/// What an exchange gets with all that is bought there. Each upgrade has a thing of its own, which stays and grows. How fast the lorries are shows
/// on them.
/// </summary>
internal static class ExchangeFittings
{
    /// <param name="exchange">Wears all of it.</param>
    /// <param name="palette">The production line.</param>
    /// <param name="tier">From 1.</param>
    public static void Fit(Exchange exchange, Palette palette, int tier)
    {
        exchange.Add(new PriceTowers(exchange, tier));
        exchange.EquipFor(UpgradeTypes.GoldMine_Exchange_UnloadingManagement, Stocks.Of(Stocks.DrawCrane, palette, new(-5.2f, 4.6f)));
        exchange.EquipFor(UpgradeTypes.GoldMine_Exchange_LoadingOptimization, Stocks.Of(Stocks.DrawCrates, palette, new(8.4f, 2.6f)));
        exchange.EquipFor(UpgradeTypes.BonusCoinsPerTime, Stocks.Of(Stocks.DrawFortune, palette, new(4.6f, 4.3f)));
        exchange.EquipFor(UpgradeTypes.GoldMine_Exchange_MiracleDeal, Stocks.Of(Stocks.DrawStar, palette, new(1, 5.1f)));
    }
}
