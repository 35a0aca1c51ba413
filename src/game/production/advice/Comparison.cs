using Wicker.Models;

namespace Shaftwell.Production;

/// <summary>
/// Compares all purchases of the site as it is, for the coins that the player has at the moment. The best one brings the most coins for its
/// own. While he would have to save for that, it is the best of what he can pay at once and what pays for itself meanwhile. Only where prices
/// bring little, something else may open the way to more: a next tier, a new mine, or several purchases that pay together.
/// </summary>
internal sealed class Comparison(Prospects prospects, SoftCurrencyIncomeModel income, IPlayerModel player, IGoals goals)
{
    /// <summary>
    /// Each purchase takes him a moment, too, and what the site earns in it is added to the price. So whoever is rich is not sent from one
    /// trifle to the next.
    /// </summary>
    private const double MinutesToBuy = 0.035;

    /// <summary>A day. What pays for itself later than that is no help.</summary>
    private const double MinutesToPayBack = 24 * 60;

    /// <summary>Whoever saves may go on to a next tier or mine meanwhile, for this part of his goal's price: that is better than to wait.</summary>
    private const double TierShare = 0.25;

    /// <summary>What brings so many times as much is seen before the best deal.</summary>
    private const double FarGreater = 4;

    /// <summary>If he can pay both, it may be so much worse a deal.</summary>
    private const double GoodEnough = 0.4;

    private readonly Choice[] choices = prospects.ListChoices();

    /// <summary>More than that is worth nothing.</summary>
    private readonly double missingIncome = goals.MissingIncome;

    /// <summary>All that has to be bought for the next rank, if it asks for a higher income alone.</summary>
    public Choice? WayToIncome { get; } =
        double.IsFinite(goals.MissingIncome) ? new WayToIncome(prospects.Steps, income, goals.MissingIncome).Find() : null;

    /// <summary>What to buy next; nothing while there is nothing sensible for sale.</summary>
    /// <param name="here">The building to which the player was sent before. He buys several things there before he is sent to the next.</param>
    public Purchase? Choose(Building? here)
    {
        var (best, last) = (FindBest(), FindLast());

        // He saves for the next rank, unless something else has paid for itself by then.
        var goal = last != null && (best == null || !PaysWithin(best, MinutesUntil(last) - MinutesUntil(best))) ? last : best;

        return goal == null ? null
            : FindPresent() is { } present ? present.Purchase
            : goal.Price > player.Coins ? (FindMeanwhile(goal) ?? goal).Purchase
            : goal == last ? goal.Purchase
            : FindOnTheWay(FindGreatest(goal) ?? goal, here).Purchase;
    }

    private static bool PaysWithin(Choice choice, double minutes) => choice.Worth * minutes >= choice.Price;

    private double MinutesUntil(Choice choice) => Math.Max(0, choice.Price - player.Coins) / income.TotalPerMinute;

    /// <summary>What helps most for its price, if anything pays for itself.</summary>
    private Choice? FindBest() => choices.MaxBy(ValueOf) is { } best && best.Price <= MinutesToPayBack * best.Worth ? best : null;

    /// <summary>
    /// What ends the rank soonest, once purchases are all that it still asks for. Whatever else they bring is soon lost, and his coins are, too.
    /// </summary>
    private Choice? FindLast() => prospects.Steps.Concat(choices)
        .Where(choice => goals.LeadsToNextRank(choice.Purchase))
        .Append(WayToIncome)
        .OfType<Choice>()
        .MinBy(choice => (MinutesUntil(choice) + (choice.Decisions * MinutesToBuy), choice.Price));

    /// <summary>What he can pay and gets back at once, as the prize of a mission, whatever else it brings.</summary>
    private Choice? FindPresent() => prospects.Steps
        .Where(step => step.Price <= player.Coins && goals.PrizeOf(step.Purchase) >= step.Price)
        .MinBy(static step => step.Price);

    /// <summary>Whoever has to wait for something great has the time to buy.</summary>
    private Choice? FindMeanwhile(Choice goal) => choices
        .Where(choice => choice.Price <= player.Coins
            && (PaysWithin(choice, MinutesUntil(goal))
                || (choice.Purchase is not { NextTier: null, NextMine: null } && choice.Price <= TierShare * goal.Price)))
        .MaxBy(ValueOf);

    /// <summary>Whoever can pay both wants the great one first, and is not sent to a trifle beside it.</summary>
    private Choice? FindGreatest(Choice best) => choices
        .Where(choice => choice.Price <= player.Coins - best.Price
            && choice.Worth >= FarGreater * best.Worth
            && ValueOf(choice) >= GoodEnough * ValueOf(best))
        .MaxBy(static choice => choice.Worth);

    /// <summary>What he had better buy where he is before he goes on to the next building.</summary>
    private Choice FindOnTheWay(Choice goal, Building? here) =>
        goal.Purchase.Building == here ? goal : FindNear(goal, here) ?? goal;

    /// <summary>
    /// Something else in the building where he is, that he can pay as well and that is good enough. Nothing may bring more for less: he would see
    /// that.
    /// </summary>
    private Choice? FindNear(Choice goal, Building? here) => choices
        .Where(choice => choice.Purchase.Building == here
            && choice.Price <= player.Coins - goal.Price
            && ValueOf(choice) >= GoodEnough * ValueOf(goal)
            && !Array.Exists(choices, other => other.Purchase.Gain > choice.Purchase.Gain && other.Price < choice.Price))
        .MaxBy(ValueOf);

    /// <summary>What it is worth for each coin. His own coins don't count here, so whoever saves for something keeps his goal.</summary>
    private double ValueOf(Choice choice) => Math.Min(choice.Worth, missingIncome)
        / (Math.Max(0, choice.Price - goals.PrizeOf(choice.Purchase)) + (choice.Decisions * MinutesToBuy * income.TotalPerMinute));
}
