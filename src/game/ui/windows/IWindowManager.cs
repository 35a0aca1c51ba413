namespace Shaftwell.Ui;

/// <summary>Shows and hides the windows of one layer.</summary>
public interface IWindowManager
{
    WindowLayers WindowLayer { get; }

    bool IsDestroyed { get; }

    /// <summary>Where windows are put, unless they ask for the manager itself.</summary>
    Element Container { get; }

    Element Element { get; }

    /// <summary>Lets the window appear and then calls the action, which may be within this call.</summary>
    void ShowWindow(BaseWindow window, AnimationOptions animation, Action shown);

    /// <summary>Lets the window leave, calls the action, and destroys the window.</summary>
    void HideWindow(BaseWindow window, AnimationOptions animation, Action hidden);
}
