using Shaftwell.Production;
using Shaftwell.Ui;

namespace Shaftwell.Site;

/// <summary>Tells what a mine that is for sale will bring as soon as its first vehicles drive, in the words that tempt most.</summary>
internal static class MineWorth
{
    /// <summary>A smaller part of what he earns tempts nobody: then the goods themselves do.</summary>
    private const double LeastShare = 0.1;

    /// <summary>The coins of a minute if he earns less without it, or else by how much his income grows.</summary>
    public static (Sprite Picture, string Text) Of(BuildingModel mine, SoftCurrencyIncomeModel income) =>
        Tell(income.GainOf(mine), income.TotalPerMinute) is { } coins
            ? (Icons.Coin, coins)
            : (mine.Mine.Line!.Look.Icon, mine.Mine.Line.Look.Title);

    /// <summary>
    /// What bears the arrow, if that has to come first because the line has no room yet for what the mine digs, and what the mine will bring then.
    /// Nothing if it tempts without that.
    /// </summary>
    public static (UnitModel Step, string Coins)? AfterFirstStep(BuildingModel mine, SoftCurrencyIncomeModel income, Advice advice) =>
        Tell(income.GainOf(mine), income.TotalPerMinute) == null
        && advice.Best is { Unit: { } step, Building: var place } && place.Line == mine.Mine.Line
        && income.GainOf(step) is var gain
        && Tell(income.GainOf(mine, step) - gain, income.TotalPerMinute + gain) is { } coins
            ? (step, coins)
            : null;

    private static string? Tell(double coins, double earned) => (coins / earned) switch
    {
        >= 1 => AbilityText.OfIncome(coins),
        >= LeastShare and var share => "+" + Localization.Percent(Math.Round(100 * share)),
        _ => null,
    };
}
