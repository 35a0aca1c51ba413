namespace Shaftwell.Production;

/// <summary>How one number of a unit grows with its level.</summary>
public sealed class GrowConfig
{
    /// <summary>The value at level 1.</summary>
    public double Init { get; set; }

    public double Step { get; set; }

    /// <summary>The value of each level from 0 on, for <see cref="GrowMethod.Raw"/>.</summary>
    public List<double>? Raw { get; set; } = [];

    public GrowMethod Method { get; set; }
}
