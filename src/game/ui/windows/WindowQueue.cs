namespace Shaftwell.Ui;

/// <summary>Requests of one layer that wait for their turn, each only once.</summary>
/// <param name="layer">Where their windows open.</param>
/// <param name="name">What the log calls it.</param>
/// <param name="place">What it calls the place of a request that has just come.</param>
internal sealed class WindowQueue(WindowLayers layer, string name, string place)
{
    private readonly List<OpenWindowRequest> requests = [];

    public OpenWindowRequest? First => requests.FirstOrDefault();

    /// <summary>The one whose turn is next, if its reason has not gone while it waited.</summary>
    /// <param name="mayCome">Which of them may come now; without it, any.</param>
    public OpenWindowRequest? FindNext(Predicate<OpenWindowRequest>? mayCome = null)
    {
        requests.RemoveAll(static request => request.IsOutdated);
        return requests.Find(mayCome ?? (static _ => true));
    }

    public void AddOptionsToQueue(OpenWindowRequest request, bool atEnd)
    {
        var window = $"{request.Type?.Name} (layer: {layer})";

        if (requests.Exists(waiting => waiting.Type == request.Type && waiting.UniqueAddress == request.UniqueAddress))
        {
            Journal.Warning(
                $"Window {window} is already registered in {name}! "
                + "Skipping registering...\nThis operation must not be called twice in a row.");
            return;
        }

        requests.Insert(atEnd ? requests.Count : 0, request);
        Journal.Info($"Registering window {window} in {place}.");
    }

    public bool Remove(OpenWindowRequest request) => requests.Remove(request);

    /// <summary>The first request for a window has been granted.</summary>
    public void RemoveOptionsFromQueue(Type window)
    {
        if (requests.Find(request => request.Type == window) is { } granted)
        {
            requests.Remove(granted);
        }
    }

    /// <summary>Lets all wait in another queue instead.</summary>
    public void MoveTo(WindowQueue other, bool atEnd)
    {
        other.requests.InsertRange(atEnd ? other.requests.Count : 0, requests);
        requests.Clear();
    }

    /// <summary>Forgets all but what brings the player something of his own.</summary>
    public void Clear() => requests.RemoveAll(static request => !request.Options.WindowOptions.IsOwed);
}
