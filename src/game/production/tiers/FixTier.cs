namespace Shaftwell.Production;

/// <summary>The document "tier_negative_value_fix": a repair of tiers that an older version saved wrongly.</summary>
public sealed class FixTier
{
    /// <summary>Also the name of the preference that counts the repairs.</summary>
    public string Name { get; set; } = "";

    public bool IsActive { get; set; }

    /// <summary>How many starts may repair.</summary>
    public int TimesFix { get; set; }
}
