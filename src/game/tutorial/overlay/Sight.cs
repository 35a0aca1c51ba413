using Shaftwell.Ui;

namespace Shaftwell.Tutorial;

/// <summary>Something that the player has to see to follow the guide.</summary>
/// <param name="Area">Where it is, or will be when the camera has arrived.</param>
/// <param name="IsMoving">Whether it may drive on from there.</param>
public readonly record struct Sight(Area Area, bool IsMoving = false)
{
    /// <summary>How far things come on the screen while the player reads.</summary>
    private const float Way = 110;

    /// <summary>Where it may be soon.</summary>
    public Area Surroundings => IsMoving ? Area.Grow(Way) : Area;
}
