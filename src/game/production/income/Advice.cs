using Contexts.Injection;
using Shaftwell.Core;

namespace Shaftwell.Production;

/// <summary>
/// Where the player's coins help most. The sign that hops over the site and the missions that name no building lead to the
/// same one.
/// </summary>
public sealed class Advice
{
    // Both are worked out anew only when something has changed: there are many upgrades to be compared.
    private bool? isExchangeBetter;
    private (UnitModel? Unit, double Gain)? bestOffer;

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

    /// <summary>What brings most for its price there, if anything is for sale.</summary>
    public UnitModel? BestOffer => Offer.Unit;

    /// <summary>By how much that lifts the income of a minute.</summary>
    public double BestGain => Offer.Gain;

    private (UnitModel? Unit, double Gain) Offer => bestOffer ??= FindBestOffer(MostHelpful);

    private bool IsExchangeBetter => isExchangeBetter ??= CompareOffers();

    [PostConstruct]
    public void FollowUnits()
    {
        Income.UpdateIncome.Add(_ => Forget());
        Tiers.OnTierLevelChange.Add(_ => Forget());
    }

    private void Forget() => (isExchangeBetter, bestOffer) = (null, null);

    private bool CompareOffers()
    {
        var judgement = new Judgement(Units);
        return BestWorth(Line.Exchange) > BestWorth(Income.Bottleneck);

        double BestWorth(Building building) => OffersOf(building)
            .Select(unit => judgement.GainOf(unit) / unit.UpgradeCost)
            .DefaultIfEmpty()
            .Max();
    }

    /// <summary>Finds what lifts the income most for its price, as the player reads it. If nothing does, what soon will.</summary>
    private (UnitModel? Unit, double Gain) FindBestOffer(Building building)
    {
        var judgement = new Judgement(Units);
        return OffersOf(building)
            .Select(unit => ((UnitModel?)unit, Gain: Income.GainOf(unit)))
            .DefaultIfEmpty()
            .MaxBy(offer => offer.Item1 is { } unit
                ? (offer.Gain < 1 ? 0 : offer.Gain / unit.UpgradeCost, judgement.GainOf(unit) / unit.UpgradeCost)
                : default);
    }

    private IEnumerable<UnitModel> OffersOf(Building building)
    {
        var tier = Tiers.IsValid(building.Group) ? Tiers.GetTierLevel(building.Group) : int.MaxValue;
        return Units.SelectUnitModelsByGroup(building.Group).Where(unit => !unit.IsMax && unit.NextTier <= tier);
    }
}
