namespace Shaftwell.Scene;

/// <summary>What the island can grow by. Gold is there from the start, the land of the others waits.</summary>
public enum SiteLine
{
    Gold,
    MiniMine,
    Diamond,
    Ruby,
    Emerald,
}
