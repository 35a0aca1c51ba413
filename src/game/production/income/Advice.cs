using Contexts.Injection;
using Shaftwell.Core;

namespace Shaftwell.Production;

/// <summary>
/// Where the player's coins help most. The sign that hops over the site and the missions that name no building lead to the
/// same one.
/// </summary>
public sealed class Advice
{
    /// <summary>Worked out anew only when something has changed: there are many upgrades to be compared.</summary>
    private bool? isExchangeBetter;

    [Inject]
    public EnvironmentModel Units { get; set; } = null!;

    [Inject]
    public SoftCurrencyIncomeModel Income { get; set; } = null!;

    [Inject]
    public TiersModel Tiers { get; set; } = null!;

    [Inject]
    public ITutorialService Tutorials { get; set; } = null!;

    /// <summary>
    /// What holds up the best line, or the exchange where that offers more for the money. Before his lesson about it the
    /// player would not know what to do there.
    /// </summary>
    public Building MostHelpful => Tutorials.IsTutorialDone(ShaftwellTutorials.Exchange) && IsExchangeBetter
        ? Line.Exchange
        : Income.Bottleneck;

    private bool IsExchangeBetter => isExchangeBetter ??= CompareOffers();

    [PostConstruct]
    public void FollowUnits()
    {
        Income.UpdateIncome.Add(_ => isExchangeBetter = null);
        Tiers.OnTierLevelChange.Add(_ => isExchangeBetter = null);
    }

    private bool CompareOffers()
    {
        var judgement = new Judgement(Units);
        return FindBestOffer(Line.Exchange, judgement) > FindBestOffer(Income.Bottleneck, judgement);
    }

    /// <summary>The coins per minute that a building sells for a coin.</summary>
    private double FindBestOffer(Building building, Judgement judgement)
    {
        var tier = Tiers.IsValid(building.Group) ? Tiers.GetTierLevel(building.Group) : int.MaxValue;
        return Units.SelectUnitModelsByGroup(building.Group)
            .Where(unit => !unit.IsMax && unit.NextTier <= tier)
            .Select(unit => judgement.GainOf(unit) / unit.UpgradeCost)
            .DefaultIfEmpty()
            .Max();
    }
}
