using Engine.Canvas;
using Shaftwell.Production;
using Shaftwell.Ui;

namespace Shaftwell.Site;

/// <summary>Tells what a mine that is for sale will bring in a minute, as soon as its first vehicles drive.</summary>
internal static class MineWorth
{
    /// <summary>Coins; or ore, where the refinery has more than enough of it today.</summary>
    public static (Sprite Picture, string Text) Of(BuildingModel mine, SoftCurrencyIncomeModel income)
    {
        var coins = AbilityText.OfIncome(income.GainOf(mine));
        var line = Production.Building.Of(mine.Group).Line!;
        return coins != "" ? (Icons.Coin, coins) : (line.Look.Ore, AbilityText.OfIncome(income.OreOf(mine)));
    }
}
