namespace Shaftwell.Production;

public enum UnitModelVariations
{
    None = 0,

    /// <summary>Bought level by level and saved.</summary>
    Upgradable = 1,

    /// <summary>Follows the ability of another unit.</summary>
    Imitative = 2,

    /// <summary>Has one ability for ever, apart from boosters.</summary>
    Constant = 3,
}
