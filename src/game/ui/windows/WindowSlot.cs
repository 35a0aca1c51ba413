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
    public bool GoesOnWithQueue { get; set; }

    public List<OpenWindowRequest> Queue { get; private set; } = [];

    /// <summary>What waits for the end of the tutorials.</summary>
    public List<OpenWindowRequest> AfterTutorials { get; } = [];

    public BaseWindow? OpenWindow => IsOpen ? Window : null;

    /// <summary>Lets a request wait until its turn comes.</summary>
    public void Enqueue(OpenWindowRequest request, bool atEnd) => Add(Queue, request, atEnd);

    /// <summary>Lets a request wait for the end of the tutorials.</summary>
    public void HoldBack(OpenWindowRequest request, bool atEnd) => Add(AfterTutorials, request, atEnd);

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

    private static void Add(List<OpenWindowRequest> requests, OpenWindowRequest request, bool atEnd)
    {
        if (requests.Exists(waiting => waiting.Type == request.Type && waiting.UniqueAddress == request.UniqueAddress))
        {
            Journal.Warning($"Window {request.Type?.Name} is already registered in queue! Skipping registering...");
            return;
        }

        requests.Insert(atEnd ? requests.Count : 0, request);
    }
}
