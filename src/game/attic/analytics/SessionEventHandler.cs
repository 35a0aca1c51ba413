namespace Shaftwell.Attic;

/// <summary>Decides what one service outside hears.</summary>
public abstract class SessionEventHandler
{
    /// <summary>The events that it wants; without a list it wants all.</summary>
    public IReadOnlySet<string>? EventList { get; init; }

    public bool IsEventEnabled(string eventId) => EventList?.Contains(eventId) ?? true;

    public void OnEvent(string eventId, IReadOnlyDictionary<string, object>? parameters = null)
    {
        if (IsEventEnabled(eventId))
        {
            LogEvent(eventId, parameters);
        }
    }

    /// <summary>Tells also what follows from an event that it wants.</summary>
    /// <param name="eventId">What has happened.</param>
    /// <param name="timeSinceFirstRun">The seconds since the player has first opened the game.</param>
    /// <param name="count">How often it has happened by now.</param>
    public void CheckEventDependencies(string eventId, double timeSinceFirstRun, int count)
    {
        if (!IsEventEnabled(eventId))
        {
            return;
        }

        foreach (var dependent in ShaftwellEventConfigurator.Dependents)
        {
            if (dependent.Of == eventId && dependent.Count == count && timeSinceFirstRun <= dependent.Seconds)
            {
                OnEvent(dependent.Id);
            }
        }
    }

    protected abstract void LogEvent(string eventId, IReadOnlyDictionary<string, object>? parameters);
}
