using Shaftwell.Production;
using Shaftwell.Ui;

namespace Shaftwell.Site;

/// <summary>Tells what a mine that is for sale will bring as soon as its first vehicles drive, in the words that tempt most.</summary>
internal static class MineWorth
{
    /// <summary>A smaller part of what he earns tempts nobody: then the goods themselves do.</summary>
    private const double LeastShare = 0.1;

    /// <summary>The coins of a minute if he earns less without it, or else by how much his income grows.</summary>
    public static (Sprite Picture, string Text) Of(BuildingModel mine, SoftCurrencyIncomeModel income)
    {
        var coins = income.GainOf(mine);
        var share = coins / income.TotalPerMinute;
        var goods = mine.Mine.Line!.Look;
        return share >= 1 ? (Icons.Coin, AbilityText.OfIncome(coins))
            : share >= LeastShare ? (Icons.Coin, "+" + Localization.Percent(Math.Round(100 * share)))
            : (goods.Icon, goods.Title);
    }
}
