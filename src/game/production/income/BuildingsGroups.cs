namespace Shaftwell.Production;

/// <summary>The production lines, each from its mine to the exchange.</summary>
public enum BuildingsGroups
{
    /// <summary>No line; as a question for income, the whole site.</summary>
    None = 0,
    ExchangeGroup = 1,
    GoldGroup = 2,
    DiamondGroup = 3,
    RubyGroup = 4,
    EmeraldGroup = 5,
}
