namespace Shaftwell.Scene;

/// <summary>How the scenery looks. It follows the player's rank.</summary>
public enum Season
{
    Grass = 0,
    Desert = 1,
    Winter = 2,
    None = 3,
}
