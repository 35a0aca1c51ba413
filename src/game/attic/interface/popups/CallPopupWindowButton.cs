namespace Shaftwell.Attic;

/// <summary>Lets its button show a popup.</summary>
public class CallPopupWindowButton(string windowId, ShowOptions options = ShowOptions.None) : Component
{
    protected override void Wake() => SceneObject.Get<Button>()?.Clicked.Add(ShowWindow);

    protected virtual void ShowWindow() => PopupWindowManagerSingleton.Instance?.ShowWindow(windowId, options);
}
