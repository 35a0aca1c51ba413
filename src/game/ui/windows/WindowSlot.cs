using Engine.Log;

namespace Shaftwell.Ui;

/// <summary>
/// A layer's place for its one window, with the requests that wait for it. It is taken from the window's creation until
/// the window has closed.
/// </summary>
internal sealed class WindowSlot(WindowLayers layer)
{
    public WindowLayers Layer { get; } = layer;

    public IWindowManager? Manager { get; set; }

    public BaseWindow? Window { get; set; }

    /// <summary>Whether the window has finished opening.</summary>
    public bool IsOpen { get; set; }

    /// <summary>Whether the window is on its way out; whoever closes it again can only add a wish.</summary>
    public bool IsClosing { get; set; }

    /// <summary>Whether the next request comes when the window has closed.</summary>
    public bool CheckForQueue { get; set; }

    public List<OpenWindowRequest> Queue { get; private set; } = [];

    /// <summary>What waits for the end of the tutorials.</summary>
    public List<OpenWindowRequest> AfterTutorials { get; } = [];

    public BaseWindow? OpenWindow => IsOpen ? Window : null;

    /// <summary>Lets a request wait until its turn comes.</summary>
    public void AddOptionsToQueue(OpenWindowRequest request, bool atEnd) => Add(Queue, request, atEnd);

    /// <summary>Lets a request wait for the end of the tutorials.</summary>
    public void HoldBack(OpenWindowRequest request, bool atEnd) => Add(AfterTutorials, request, atEnd);

    /// <summary>The first request for a window has been granted.</summary>
    public void RemoveOptionsFromQueue(Type window)
    {
        if (Queue.Find(request => request.Type == window) is { } granted)
        {
            Queue.Remove(granted);
        }
    }

    /// <summary>Lets the open window, which has to make room, come back as soon as there is room again.</summary>
    public void RestoreWindowOptions() => Restore(Queue);

    /// <summary>Lets it come back after the tutorials.</summary>
    public void RestoreTutorialWindowOptions() => Restore(AfterTutorials);

    public void Clear()
    {
        Window = null;
        IsOpen = false;
        IsClosing = false;
    }

    /// <summary>Takes all waiting requests out of the queue.</summary>
    public List<OpenWindowRequest> TakeQueue()
    {
        var taken = Queue;
        Queue = [];
        return taken;
    }

    private void Restore(List<OpenWindowRequest> requests)
    {
        if (OpenWindow is { ComesBack: true } window && !IsClosing)
        {
            Add(requests, OpenWindowRequest.Again(window), atEnd: false);
            window.IsDisplaced = true;
        }
    }

    private void Add(List<OpenWindowRequest> requests, OpenWindowRequest request, bool atEnd)
    {
        var window = $"{request.Type?.Name} (layer: {Layer})";
        var waitsForLesson = requests == AfterTutorials;

        if (requests.Exists(waiting => waiting.Type == request.Type && waiting.UniqueAddress == request.UniqueAddress))
        {
            Journal.Warning(
                $"Window {window} is already registered in {(waitsForLesson ? "tutorial queue" : "queue")}! "
                + "Skipping registering...\nThis operation must not be called twice in a row.");
            return;
        }

        requests.Insert(atEnd ? requests.Count : 0, request);
        Journal.Info($"Registering window {window} in queue{(waitsForLesson ? " before tutorial" : "")}.");
    }
}
