namespace Shaftwell.Production;

/// <summary>What the player had best buy next.</summary>
/// <param name="Building">Where it is for sale.</param>
/// <param name="Unit">What it is; none if the building's next tier is.</param>
/// <param name="Gain">How many coins a minute come with this very purchase; none if it only opens the way to more.</param>
/// <param name="NextTier">The tier that it leads to, if it is bought for that.</param>
public sealed record Tip(Building Building, UnitModel? Unit = null, double Gain = 0, int? NextTier = null)
{
    /// <summary>How many coins a minute the purchase after it brings, if they bring hardly any without each other.</summary>
    public double LaterGain { get; init; }

    /// <summary>What that is.</summary>
    public UnitModel? Next { get; init; }
}
