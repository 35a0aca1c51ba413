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
}
