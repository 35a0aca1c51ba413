namespace Shaftwell.Ui;

/// <summary>What a window is told about itself; windows that need more derive from it.</summary>
public class WindowOptions
{
    /// <summary>Asked when the window's turn comes, which may be long after the request.</summary>
    public Func<bool> IsWanted { get; init; } = static () => true;

    /// <summary>
    /// Whether it brings what is the player's already. Unlike an offer, that does not wait for lessons to come, and it is not dropped while
    /// he empties a chest or opens something else.
    /// </summary>
    public bool IsOwed { get; init; }
}
