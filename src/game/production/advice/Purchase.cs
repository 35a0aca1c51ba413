namespace Shaftwell.Production;

/// <summary>Something that the player may buy, and what that brings.</summary>
/// <param name="Building">Where it is for sale.</param>
/// <param name="Unit">What it is; none if the building's next tier is.</param>
/// <param name="Gain">How many coins a minute come with it; none if it only opens the way to more.</param>
public sealed record Purchase(Building Building, UnitModel? Unit = null, double Gain = 0)
{
    /// <summary>The next level of a unit.</summary>
    public Purchase(UnitModel unit, double gain = 0)
        : this(Building.Of(unit.Group), unit, gain)
    {
    }

    /// <summary>The tier of its building that it leads to, if it is bought for that.</summary>
    public int? NextTier { get; init; }

    /// <summary>The mine that asks for it, if it is bought for that.</summary>
    public Building? NextMine { get; init; }

    /// <summary>How many come once he has bought some more for the same line, if it is bought for that.</summary>
    public double Later { get; init; }
}
