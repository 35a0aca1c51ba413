namespace Shaftwell.Ui;

/// <summary>
/// A layer's place for its one window, with the requests that wait for it. It is taken from the window's creation until
/// the window has closed.
/// </summary>
/// <param name="layer">The layer.</param>
/// <param name="closed">Told of a window that has closed, and whether the next request comes now.</param>
internal sealed class WindowSlot(WindowLayers layer, Action<WindowSlot, BaseWindow, bool> closed)
{
    private BaseWindow? window;
    private bool isOpen;
    private bool checkForQueue;

    public WindowLayers Layer => layer;

    /// <summary>Lets windows appear and leave, as long as it is there.</summary>
    public IWindowManager? Manager
    {
        get => field is { IsDestroyed: false } ? field : null;
        set;
    }

    public bool IsFree => window == null;

    /// <summary>The window, once it has finished opening.</summary>
    public BaseWindow? OpenWindow => isOpen ? window : null;

    /// <summary>Whether the window is on its way in, and not all have heard of it.</summary>
    public bool IsOpening => window is { IsWindowInitialized: false };

    /// <summary>Whether the window is on its way out; whoever closes it again can only add a wish.</summary>
    public bool IsClosing { get; private set; }

    public WindowQueue Queue { get; } = new(layer, "queue", "queue");

    /// <summary>What a lesson has displaced or refused, and what of the player's own a chest holds up.</summary>
    public WindowQueue HeldBack { get; } = new(layer, "tutorial queue", "queue before tutorial");

    /// <summary>Lets a new window appear.</summary>
    /// <param name="element">The window's element.</param>
    /// <param name="request">Who has asked for it.</param>
    /// <param name="opened">Called when it has finished opening, which may be within this call.</param>
    public void Show(Element element, OpenWindowRequest request, Action<BaseWindow> opened)
    {
        var next = element.Get<BaseWindow>()
            ?? throw new InvalidOperationException($"The template of {request.Type?.Name} has no window on it.");
        next.WindowLayer = layer;
        next.OpenedBy = request;
        window = next;
        (next.IsCustomContainer ? Manager!.Element : Manager!.Container).Add(element);

        if (next is IBaseOptionWindow withOptions)
        {
            withOptions.Options = request.Options.WindowOptions;
        }

        Manager.ShowWindow(next, request.Options.AnimationOptions, () =>
        {
            isOpen = true;
            next.StartHideEvent.Add(Close);
            Queue.RemoveOptionsFromQueue(next.GetType());
            opened(next);
        });
    }

    /// <summary>Makes room for others after a window that could not be made.</summary>
    public void GiveUp()
    {
        window?.SceneObject.Destroy();
        Clear();
    }

    /// <summary>Decides by the request's wish what happens to it, to those that wait and to the window that is open.</summary>
    /// <returns>Whether it can open now.</returns>
    public bool CheckQueueType(OpenWindowRequest request)
    {
        if (window == null)
        {
            return true;
        }

        switch (request.QueueOptions)
        {
            // One that is just leaving is in nobody's way.
            case QueueOptions.None when window.IsLeaving:
            case QueueOptions.Queued:
                Queue.AddOptionsToQueue(request, atEnd: true);
                break;
            case QueueOptions.Force:
                Queue.Clear();
                Displace(request);
                break;
            case QueueOptions.ForceQueued:
                RestoreWindowOptions(Queue);
                Displace(request);
                break;
        }

        return false;
    }

    /// <summary>Makes room for a lesson. What is open or waits comes back after it.</summary>
    public void RestoreTutorialWindowOptions()
    {
        RestoreWindowOptions(HeldBack);
        Close(andCheckQueue: false);

        // Those that had waited for the open window come back before it.
        Queue.MoveTo(HeldBack, atEnd: false);
    }

    /// <param name="andCheckQueue">Whether the next request comes when the window has closed.</param>
    public void Close(bool andCheckQueue)
    {
        if (OpenWindow is not { } leaving)
        {
            return;
        }

        if (IsClosing)
        {
            checkForQueue |= andCheckQueue;
            return;
        }

        if (Manager == null)
        {
            Journal.Warning($"Manager is empty {layer}, {leaving.GetType().Name}");
            return;
        }

        IsClosing = true;
        checkForQueue = andCheckQueue;

        // Whoever hears of it may ask for what follows.
        leaving.Leaving.Raise();
        leaving.IsLeaving = Queue.First == null;

        // Whoever displaces a window at once wants it to vanish at once.
        var animation = Queue.First?.Options.AnimationOptions ?? AnimationOptions.None;
        Manager.HideWindow(leaving, animation, () =>
        {
            leaving.StartHideEvent.Remove(Close);
            Clear();
            closed(this, leaving, checkForQueue);
        });
    }

    /// <summary>The window asks for it.</summary>
    private void Close(WindowLayers from) => Close(andCheckQueue: true);

    private void Displace(OpenWindowRequest request)
    {
        Queue.AddOptionsToQueue(request, atEnd: false);
        Close(andCheckQueue: true);
    }

    /// <summary>Lets the open window, which has to make room, come back when its turn comes again.</summary>
    private void RestoreWindowOptions(WindowQueue queue)
    {
        if (OpenWindow is { ComesBack: true } displaced && !IsClosing)
        {
            queue.AddOptionsToQueue(OpenWindowRequest.Again(displaced), atEnd: false);
            displaced.IsDisplaced = true;
        }
    }

    private void Clear()
    {
        window = null;
        isOpen = false;
        IsClosing = false;
    }
}
