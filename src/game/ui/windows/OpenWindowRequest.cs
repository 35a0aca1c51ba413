namespace Shaftwell.Ui;

/// <summary>Asks for a window.</summary>
public sealed class OpenWindowRequest
{
    /// <summary>The window's class.</summary>
    public Type? Type { get; set; }

    public BaseOptions Options { get; set; } = new();

    public QueueOptions QueueOptions { get; set; }

    public WindowUniqueAddress UniqueAddress { get; set; } = new();

    /// <summary>Whether its reason has gone while it waited.</summary>
    public bool IsOutdated => !Options.WindowOptions.IsWanted();

    /// <summary>What it takes to open the same window again.</summary>
    public static OpenWindowRequest Again(BaseWindow window) => new()
    {
        Type = window.GetType(),
        UniqueAddress = window.UniqueAddress,
        Options = new BaseOptions
        {
            WindowOptions = (window as IBaseOptionWindow)?.Options ?? new WindowOptions(),
            AllowToDuplicate = window.AllowDuplicateInQueue,
            IsBlacklistEnabled = window.IsBlacklistEnabled,
            IsCustomContainer = window.IsCustomContainer,
        },
    };

    /// <summary>The same for a window that has just made room for another one, and comes back after that.</summary>
    public static OpenWindowRequest ComingBack(BaseWindow window)
    {
        var request = Again(window);
        request.QueueOptions = QueueOptions.Queued;

        // It may still be on its way out.
        request.Options.AllowToDuplicate = true;
        return request;
    }

    /// <param name="queue">What happens while its layer is busy.</param>
    /// <param name="options">What the window is told.</param>
    /// <param name="wishes">How it opens, if that is not the usual way.</param>
    public static OpenWindowRequest For<TWindow>(
        QueueOptions queue = QueueOptions.None, WindowOptions? options = null, BaseOptions? wishes = null)
        where TWindow : BaseWindow
    {
        wishes ??= new BaseOptions();
        wishes.WindowOptions = options ?? wishes.WindowOptions;
        return new OpenWindowRequest { Type = typeof(TWindow), QueueOptions = queue, Options = wishes };
    }
}

/// <summary>What a request does when its layer is busy.</summary>
public enum QueueOptions
{
    /// <summary>It is dropped, unless that window is just leaving.</summary>
    None = 0,

    /// <summary>It waits behind the others.</summary>
    Queued = 1,

    /// <summary>It takes the place of the open window and of all that wait.</summary>
    Force = 2,

    /// <summary>It takes the place of the open window, which comes back afterwards.</summary>
    ForceQueued = 3,
}

/// <summary>Of each layer at most one window is open.</summary>
public enum WindowLayers
{
    None = 0,
    All = 1,
    Popup = 2,
    Window = 3,
    System = 4,
}

public enum AnimationOptions
{
    /// <summary>The usual animation.</summary>
    None = 0,

    Instant = 1,
}

/// <summary>What a window is told about itself; windows that need more derive from it.</summary>
public class WindowOptions
{
    /// <summary>Asked when the window's turn comes, which may be long after the request.</summary>
    public Func<bool> IsWanted { get; init; } = static () => true;

    /// <summary>
    /// Whether it brings what is the player's already. Unlike an offer, that does not wait for lessons to come, and it is not dropped while
    /// he empties a chest.
    /// </summary>
    public bool IsOwed { get; init; }
}

/// <summary>Tells two requests for the same window apart: it is equal only to itself.</summary>
public sealed class WindowUniqueAddress;

/// <summary>How a window is opened.</summary>
public sealed class BaseOptions
{
    public WindowOptions WindowOptions { get; set; } = new();

    public AnimationOptions AnimationOptions { get; set; }

    /// <summary>Opens it even when one of its kind is open.</summary>
    public bool AllowToDuplicate { get; set; }

    /// <summary>Places it under the manager itself instead of the manager's container.</summary>
    public bool IsCustomContainer { get; set; }

    /// <summary>While it is open, no other window opens.</summary>
    public bool IsBlacklistEnabled { get; set; }
}
