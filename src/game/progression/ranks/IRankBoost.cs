namespace Shaftwell.Progression;

/// <summary>Something that a rank makes better for good.</summary>
public interface IRankBoost
{
    Sprite? Icon { get; }

    /// <summary>What it does. By how much, <see cref="TotalText"/> says after it.</summary>
    string DescriptionText { get; }

    /// <summary>How much better it is then by all ranks together, such as "+80%".</summary>
    string TotalText { get; }

    /// <summary>The same before this rank, if an earlier one has made it better already.</summary>
    string? LastTotalText { get; }
}
