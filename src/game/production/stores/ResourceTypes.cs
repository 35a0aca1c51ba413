namespace Shaftwell.Production;

/// <summary>What a vehicle takes out of a building or brings to it.</summary>
public enum ResourceTypes
{
    None = 0,

    /// <summary>Ore, in a mine or in front of a refinery.</summary>
    RawResource = 1,

    /// <summary>What a refinery has made: gold bars or gems.</summary>
    RefinedResource = 2,

    Gold = 10,
    Diamond = 11,
    Ruby = 12,
    Emerald = 13,
}
