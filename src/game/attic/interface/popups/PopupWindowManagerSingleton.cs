using Engine.Input;

namespace Shaftwell.Attic;

/// <summary>The manager that all of a game can reach. The back key closes its popup, or asks whether the player leaves.</summary>
public sealed class PopupWindowManagerSingleton : PopupWindowManager, IUpdate
{
    private const string ExitWindow = "exit_window";

    public static PopupWindowManagerSingleton? Instance => Host.Current.Scene.FirstRunning<PopupWindowManagerSingleton>();

    public void Update()
    {
        if (!Host.Current.Input.WasPressed(Key.Back))
        {
            return;
        }

        if (IsAnyWindowActive)
        {
            HideWindow();
        }
        else
        {
            ShowWindow(ExitWindow);
        }
    }
}
