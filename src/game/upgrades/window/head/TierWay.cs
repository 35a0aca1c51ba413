namespace Shaftwell.Upgrades;

/// <summary>The way of a building to its next tier.</summary>
internal abstract class TierWay
{
    /// <summary>The tier that it has.</summary>
    public abstract int Tier { get; }

    public abstract int LastTier { get; }

    /// <summary>How much is bought of what it sells now, from 0 to 1.</summary>
    public abstract float Progress { get; }

    /// <summary>Whether the next tier itself is for sale, and all that comes before it is bought.</summary>
    public abstract bool IsDone { get; }

    /// <summary>Which rows lead on.</summary>
    public abstract RowState Missing { get; }

    /// <summary>How much of the way is left, in words.</summary>
    public abstract string Rest { get; }
}
