using Shaftwell.Ui;

namespace Shaftwell.Attic;

/// <summary>Lets its button open a window of which it knows no more than the name, such as one from a document.</summary>
/// <param name="windowName">The name of the window's class.</param>
public sealed class ShowPopupButton(string windowName) : ShowWindowButton
{
    [Inject] public CloseWindowSignal CloseWindowSignal { get; set; } = null!;
    [Inject] public WindowBook Book { get; set; } = null!;

    /// <summary>Whether the full window that is open has to go.</summary>
    public bool IsCloseWindow { get; init; }

    protected override void ShowWindow()
    {
        if (IsCloseWindow)
        {
            CloseWindowSignal.Dispatch(WindowLayers.Window);
        }

        OpenWindowSignal.Dispatch(new OpenWindowRequest
        {
            Type = Book.Types.FirstOrDefault(type => type.Name == windowName), QueueOptions = QueueOptions.Force,
        });
    }
}
