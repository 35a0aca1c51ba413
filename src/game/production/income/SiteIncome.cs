namespace Shaftwell.Production;

/// <summary>
/// The coins that the whole site earns in a minute, as its units were when this was made. Whoever shows them, or compares what would change
/// them, adds them up here.
/// </summary>
/// <param name="lines">All lines of the site.</param>
/// <param name="interest">The coins that come in whatever the lines do.</param>
/// <param name="doubled">The part of the sales for which the exchange pays twice.</param>
public sealed class SiteIncome(ProductionLineModel[] lines, double interest = 0, double doubled = 0)
{
    public ProductionLineModel[] Lines => lines;

    /// <summary>What lorries bring.</summary>
    public double OfLines { get; } = lines.Sum(static line => line.IncomePerMin);

    /// <summary>What comes beside that.</summary>
    public double Extra => interest + (doubled * OfLines) + lines.Sum(static line => line.LeftoversPerMin);

    public double Total => OfLines + Extra;

    /// <summary>All of it as a sensible player judges it (<see cref="ProductionLineModel.JudgedIncomePerMin"/>).</summary>
    public double Judged => lines.Sum(static line => line.JudgedIncomePerMin) + Extra;

    public static SiteIncome Of(IAbilities abilities) =>
        Of(abilities, [.. Line.All.Select(line => ProductionLineModel.Of(line, abilities))]);

    public static SiteIncome Of(IAbilities abilities, ProductionLineModel[] lines) => new(
        lines, abilities.GetAbility(UpgradeTypes.BonusCoinsPerTime), abilities.GetAbility(UpgradeTypes.GoldMine_Exchange_MiracleDeal) / 100);
}
