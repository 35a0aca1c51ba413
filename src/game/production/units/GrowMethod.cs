namespace Shaftwell.Production;

/// <summary>How a value grows with the level.</summary>
public enum GrowMethod
{
    /// <summary>Each level's value is written out.</summary>
    Raw = 0,
    Plus = 1,
    Minus = 2,

    /// <summary>Each level multiplies the one before.</summary>
    Exponent = 3,

    /// <summary>Each level adds the same percentage of the first value.</summary>
    PercentPlus = 4,
    PercentMinus = 5,

    /// <summary>The same as <see cref="Plus"/>; documents use both names.</summary>
    BasePlusExponent = 6,

    /// <summary>The same as <see cref="Minus"/>; documents use both names.</summary>
    BaseMinusExponent = 7,
}
