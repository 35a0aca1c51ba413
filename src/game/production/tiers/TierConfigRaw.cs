namespace Shaftwell.Production;

/// <summary>The document "tiers_cost".</summary>
public sealed class TierConfigRaw
{
    public List<TiersConfig> Tiers { get; set; } = [];
}

/// <summary>What the tiers of one building cost.</summary>
public sealed class TiersConfig
{
    /// <summary>The name of the building's group.</summary>
    public string Group { get; set; } = "";

    /// <summary>The price of each tier, the first one included: for a mine that is the mine itself.</summary>
    public double[]? CostList { get; set; }
}
