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
            WindowOptions = window.OpenedBy.Options.WindowOptions,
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

/// <summary>Tells two requests for the same window apart: it is equal only to itself.</summary>
public sealed class WindowUniqueAddress;
