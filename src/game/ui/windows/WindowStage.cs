namespace Shaftwell.Ui;

/// <summary>Where windows appear: popups before full windows, notices before both.</summary>
public sealed class WindowStage : SceneObject
{
    public const int WindowOrder = 100;

    /// <summary>The player's money: in front of full windows, where he spends it, and behind popups.</summary>
    public const int CounterOrder = WindowOrder + 50;

    /// <summary>For windows that fill the screen: even the counters lie behind them.</summary>
    public const int CoverOrder = 190;

    public const int PopupOrder = 200;

    /// <summary>The shade of a lesson, in front of all that the player could open. The guide stands far before it.</summary>
    public const int LessonOrder = 500;

    /// <summary>In front of the guide, too: what is asked here can always be answered.</summary>
    public const int SystemOrder = 1600;

    /// <summary>The shade, seen from its window.</summary>
    public const int Shade = -2;

    public WindowStage()
        : base("Windows")
    {
        Add(new CanvasLayer("Window") { Order = WindowOrder, Content = { new GameWindowManager() } });
        Add(new CanvasLayer("Popup") { Order = PopupOrder, Content = { new PopupWindowManager() } });
        Add(new CanvasLayer("System") { Order = SystemOrder, Content = { new SystemWindowManager() } });
        Add(new BackKey());
    }
}
