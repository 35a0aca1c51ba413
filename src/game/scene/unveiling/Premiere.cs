namespace Shaftwell.Scene;

/// <summary>
/// The moments in which the player sees something for the first time: the site of his new rank, or a mine that he has just
/// bought. Lessons wait for their end, and a tap brings that nearer.
/// </summary>
public sealed class Premiere
{
    private readonly HashSet<object> shows = [];

    public bool IsOn => shows.Count > 0;

    /// <summary>Whether the player has seen enough.</summary>
    public bool IsSeen { get; private set; }

    /// <summary>Raised when nothing is shown any more.</summary>
    public Event Ended { get; } = new();

    /// <param name="show">Whoever shows something, until he ends it.</param>
    public void Begin(object show)
    {
        shows.Add(show);
        IsSeen = false;
    }

    public void End(object show)
    {
        if (shows.Remove(show) && !IsOn)
        {
            Ended.Raise();
        }
    }

    /// <summary>Waits so long, as far as the player has not seen enough.</summary>
    public Wait Show(double seconds) => Wait.Seconds(seconds, unless: IsOver);

    /// <summary>Waits for something, as far as the player has not seen enough.</summary>
    public Wait ShowUntil(Func<bool> isDone) => Wait.Until(() => IsOver() || isDone());

    private bool IsOver()
    {
        IsSeen |= Host.Current.Input.HasTapped;
        return !IsOn || IsSeen;
    }
}
