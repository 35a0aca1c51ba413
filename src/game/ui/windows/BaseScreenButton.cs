using Contexts.Injection;
using Contexts.Views;
using Engine.Canvas;

namespace Shaftwell.Ui;

/// <summary>Lets a button of the screen open a window.</summary>
public sealed class BaseScreenButton<TWindow> : View
    where TWindow : BaseWindow
{
    [Inject]
    public OpenWindowSignal OpenWindowSignal { get; set; } = null!;

    [Inject]
    public CloseWindowSignal CloseWindowSignal { get; set; } = null!;

    /// <summary>Whether the full window that is open has to go. While it goes no other one opens.</summary>
    public bool IsCloseWindow { get; init; } = true;

    /// <summary>What happens when another window of its layer is open.</summary>
    public QueueOptions Queue { get; init; }

    /// <summary>Without one, the button of its own object.</summary>
    public Button? Button { get; set; }

    protected override void Wake()
    {
        Button ??= SceneObject.Get<Button>();
        Button?.Clicked.Add(ShowPopup);
    }

    private void ShowPopup()
    {
        if (IsCloseWindow)
        {
            CloseWindowSignal.Dispatch(WindowLayers.Window);
        }

        OpenWindowSignal.Dispatch(OpenWindowRequest.For<TWindow>(Queue));
    }
}
