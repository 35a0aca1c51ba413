namespace Shaftwell.Production;

/// <summary>What the player had best buy next.</summary>
/// <param name="Building">Where it is for sale.</param>
/// <param name="Unit">What it is; none if the building's next tier is.</param>
/// <param name="Gain">How many coins a minute come with this very purchase; none if it only opens the way to more.</param>
public sealed record Tip(Building Building, UnitModel? Unit = null, double Gain = 0)
{
    /// <summary>The tier of its building that it leads to, if it is bought for that.</summary>
    public int? NextTier { get; init; }

    /// <summary>The purchase after it, if that one brings the coins, and hardly any without this one.</summary>
    public Tip? Then { get; init; }
}
