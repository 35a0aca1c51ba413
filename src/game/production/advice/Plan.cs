namespace Shaftwell.Production;

/// <summary>Purchases that the player would make one after the other. A unit stands there once for each of its levels.</summary>
internal sealed class Plan : List<UnitModel>
{
    /// <summary>What all of it costs.</summary>
    public double Price => this.Distinct().Sum(unit => unit.PriceOf(LevelsOf(unit)));

    /// <summary>Whether its tier has one more level of a unit.</summary>
    public bool HasMoreOf(UnitModel unit) => unit.LevelsLeftIn(unit.NextTier) > LevelsOf(unit);

    /// <summary>What one more level of a unit would cost after that.</summary>
    public double PriceOfNext(UnitModel unit) => unit.PriceOf(LevelsOf(unit) + 1) - unit.PriceOf(LevelsOf(unit));

    private int LevelsOf(UnitModel unit) => this.Count(other => other == unit);
}
