using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>The way of a building to its next tier.</summary>
internal abstract class TierWay
{
    /// <summary>The tier that it has.</summary>
    public abstract int Tier { get; }

    public abstract int LastTier { get; }

    /// <summary>How much is bought of what it sells now, from 0 to 1.</summary>
    public float Progress => (float)Steps.Taken / Steps.All;

    /// <summary>Whether the next tier itself is for sale, and all that comes before it is bought.</summary>
    public abstract bool IsDone { get; }

    /// <summary>Which rows lead on.</summary>
    public abstract RowState Missing { get; }

    /// <summary>
    /// How far it is, in words; after the last tier, how far all of the building is. With both numbers nobody takes it for a count of what he
    /// has, or of what is left.
    /// </summary>
    public string Text => Tier < LastTier
        ? Localization.GetTranslation(TextKey, Tier + 1, Count)
        : Localization.GetTranslation("upgrade_levels_of_all", Count);

    /// <summary>What the player has of all that the next tier takes, in the numbers that he reads in the rows.</summary>
    protected abstract (int Taken, int All) Steps { get; }

    protected abstract string TextKey { get; }

    private string Count => $"{Steps.Taken}/{Steps.All}";
}
