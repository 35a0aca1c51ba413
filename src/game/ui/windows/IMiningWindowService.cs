namespace Shaftwell.Ui;

/// <summary>Opens and closes all windows; features ask it by signals.</summary>
public interface IMiningWindowService
{
    /// <summary>Raised with the layer whenever a window has opened or closed.</summary>
    Event<WindowLayers> OnWindowCountChanged { get; }

    /// <summary>Lets a manager show the windows of its layer; the first one stays.</summary>
    void AddWindowManager(IWindowManager manager);

    /// <summary>Whether a window is just appearing.</summary>
    bool IsOpening { get; }

    /// <summary>Whether no window is appearing or leaving.</summary>
    bool IsAtRest { get; }

    /// <summary>How many windows are open in a layer, or in all of them.</summary>
    int GetOpenWindowsCount(WindowLayers layer);

    BaseWindow? GetOpenWindow(WindowLayers layer);

    bool IsWindowOpened(Type type);

    /// <summary>
    /// Opens a window that nobody has asked for: alone, when no other is open and no lesson runs, and after all that lessons
    /// have held up. Unless it is owed to him, the player has his time to play first.
    /// </summary>
    void OpenInTurn(OpenWindowRequest request);

    /// <summary>Holds all windows back until the tutorial that is about to begin is over.</summary>
    void TutorialStartHideWindows();
}
