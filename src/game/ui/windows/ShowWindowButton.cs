namespace Shaftwell.Ui;

/// <summary>Lets the button of its object show a window. Which one, and what that is told, is up to its kind.</summary>
public abstract class ShowWindowButton : View
{
    [Inject] public OpenWindowSignal OpenWindowSignal { get; set; } = null!;

    protected abstract void ShowWindow();

    protected override void Wake()
    {
        if (SceneObject.Get<Button>() is { } button)
        {
            Follow(button.Clicked, ShowWindow);
        }
    }
}
