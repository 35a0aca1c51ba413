namespace Shaftwell.Ui;

/// <summary>Lets a button show a window. Which one, and what that is told, is up to its kind.</summary>
/// <param name="button">Without one, the button of its own object.</param>
public abstract class ShowWindowButton(Button? button = null) : View
{
    [Inject] public OpenWindowSignal OpenWindowSignal { get; set; } = null!;

    protected abstract void ShowWindow();

    protected override void Wake()
    {
        if ((button ?? SceneObject.Get<Button>()) is { } found)
        {
            Follow(found.Clicked, ShowWindow);
        }
    }
}
