using Wicker.Models;

namespace Wicker.Toolbox;

/// <summary>Hands texts on to whoever waits under a name.</summary>
public sealed class UpdateEventProvider
{
    public List<EventBinder> Delegates { get; init; } = [];

    public void Dispatch(string key, string data)
    {
        foreach (var binder in Delegates.Where(binder => binder.Key == key).ToList())
        {
            binder.Event.Raise(data);
        }
    }
}

/// <summary>An event under a name.</summary>
public sealed record EventBinder(string Key)
{
    public TextEvent Event { get; } = new();
}
