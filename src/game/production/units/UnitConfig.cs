namespace Shaftwell.Production;

/// <summary>The balance of one unit.</summary>
public sealed class UnitConfig
{
    public GrowConfig Price { get; set; } = new();

    public GrowConfig Ability { get; set; } = new();

    /// <summary>How many levels each tier has.</summary>
    public List<int> Tiers { get; set; } = [];
}
