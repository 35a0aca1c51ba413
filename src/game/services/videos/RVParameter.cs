namespace Shaftwell.Services;

/// <summary>How the player came to the window with the video.</summary>
public enum RVParameter
{
    None,
    Icon,
    Helicopter,
    Automatically,
}
