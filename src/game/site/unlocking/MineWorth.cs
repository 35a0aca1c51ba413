using Engine.Canvas;
using Shaftwell.Production;
using Shaftwell.Ui;

namespace Shaftwell.Site;

/// <summary>Tells what a mine that is for sale will bring in a minute, as soon as its first vehicles drive.</summary>
internal static class MineWorth
{
    /// <summary>Fewer coins than this share of what he earns tempt nobody.</summary>
    private const double LeastShare = 0.05;

    /// <summary>Coins; or ore from a mine without a refinery, where the other one has almost enough of it today.</summary>
    public static (Sprite Picture, string Text) Of(BuildingModel mine, SoftCurrencyIncomeModel income)
    {
        var coins = income.GainOf(mine);
        var line = Building.Of(mine.Group).Line!;
        return line.Mine.Group == mine.Group || coins >= LeastShare * income.IncomePerMinute
            ? (Icons.Coin, AbilityText.OfIncome(coins))
            : (line.Look.Ore, AbilityText.OfIncome(income.OreOf(mine)));
    }
}
