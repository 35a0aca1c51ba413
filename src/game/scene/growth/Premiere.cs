using Engine;
using Engine.Events;
using Engine.Time;

namespace Shaftwell.Scene;

/// <summary>
/// The moments in which the player sees for the first time what he has just bought. Lessons wait for its end, and a tap brings
/// that nearer.
/// </summary>
public sealed class Premiere
{
    public bool IsOn { get; private set; }

    /// <summary>Whether the player has seen enough.</summary>
    public bool IsSeen { get; private set; }

    public Event Ended { get; } = new();

    public void Begin() => (IsOn, IsSeen) = (true, false);

    public void End()
    {
        IsOn = false;
        Ended.Raise();
    }

    /// <summary>Waits so long, as far as the player has not seen enough.</summary>
    public Wait Show(double seconds)
    {
        var end = Host.Current.Clock.Time + seconds;
        return ShowUntil(() => Host.Current.Clock.Time >= end);
    }

    /// <summary>Waits for something, as far as the player has not seen enough.</summary>
    public Wait ShowUntil(Func<bool> isDone) => Wait.Until(() =>
    {
        IsSeen |= Host.Current.Input.HasTapped;
        return !IsOn || IsSeen || isDone();
    });
}
