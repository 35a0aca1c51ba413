namespace Shaftwell.Production;

/// <summary>
/// A production line seen as a chain: mine, ore vehicles, refinery, lorries, exchange. The narrowest link decides how
/// many products get through, and the exchange pays for them.
/// </summary>
public abstract class ProductionLineModel
{
    /// <summary>The unit whose ability is the ore that the mine gives in a minute.</summary>
    public required UpgradeTypes MineUnit { get; init; }

    /// <summary>The unit whose ability is what the exchange pays for one product.</summary>
    public required UpgradeTypes RateUnit { get; init; }

    /// <summary>From the mine to the refinery.</summary>
    public required Transport OreTransport { get; init; }

    /// <summary>From the warehouse to the exchange.</summary>
    public required Transport ProductTransport { get; init; }

    public double MineOrePerMinute { get; private set; }

    public double CoinsPerProduct { get; private set; }

    /// <summary>Coins per minute; nothing as long as there are no units to tell how wide the chain is.</summary>
    public double IncomePerMin =>
        ProductsPerMinute * CoinsPerProduct is var income && double.IsNaN(income) ? 0 : income;

    protected abstract double ProductsPerMinute { get; }

    /// <summary>Takes in all upgrades that the line depends on.</summary>
    public virtual void Read(EnvironmentModel units)
    {
        MineOrePerMinute = units.GetAbility(MineUnit);
        CoinsPerProduct = units.GetAbility(RateUnit);
        OreTransport.Read(units);
        ProductTransport.Read(units);
    }

    protected static double Narrowest(params ReadOnlySpan<double> links)
    {
        var narrowest = double.PositiveInfinity;

        foreach (var link in links)
        {
            narrowest = Math.Min(narrowest, link);
        }

        return narrowest;
    }
}
