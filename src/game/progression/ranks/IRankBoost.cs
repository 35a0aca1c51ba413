using Engine.Canvas;

namespace Shaftwell.Progression;

/// <summary>Something that a rank makes better for good.</summary>
public interface IRankBoost
{
    Sprite? Icon { get; }

    /// <summary>What it does. By how much, <see cref="PercentText"/> says after it.</summary>
    string DescriptionText { get; }

    string PercentText { get; }
}
