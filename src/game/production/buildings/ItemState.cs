namespace Shaftwell.Production;

/// <summary>How far a building that is bought once has come.</summary>
public enum ItemState
{
    NAN = 0,

    /// <summary>Not bought, and it cannot be bought yet.</summary>
    LOCKED = 2,

    /// <summary>Bought.</summary>
    AVAILABLE = 4,

    CAN_BUY = 8,

    /// <summary>Not bought, but it can be.</summary>
    UNLOCKED = 16,

    COMPLETED = 32,
}
