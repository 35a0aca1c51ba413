namespace Shaftwell.Ui;

/// <summary>Lets a button of the screen open a window.</summary>
public class BaseScreenButton<TWindow> : ShowWindowButton
    where TWindow : BaseWindow
{
    [Inject] public CloseWindowSignal CloseWindowSignal { get; set; } = null!;

    /// <summary>Whether the full window that is open has to go. While it goes no other one opens.</summary>
    public bool IsCloseWindow { get; init; } = true;

    /// <summary>What happens when another window of its layer is open.</summary>
    public QueueOptions Queue { get; init; }

    /// <summary>What the window is told, if it wants to know something.</summary>
    public WindowOptions? Options { get; init; }

    protected override void ShowWindow()
    {
        if (IsCloseWindow)
        {
            CloseWindowSignal.Dispatch(WindowLayers.Window);
        }

        OpenWindowSignal.Dispatch<TWindow>(Queue, Options);
    }
}
