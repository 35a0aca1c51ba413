using Engine;
using Shaftwell;
using Shaftwell.Ui;

namespace Player;

/// <summary>Closes what has opened by itself, or was left open by a lesson. Whatever he has asked for is gone again after a few seconds.</summary>
public sealed class WindowCloser(Host host, GameRoot game)
{
    private const double SecondsToRead = 8;

    private BaseWindow? window;
    private double openSince;

    /// <summary>To be called once a frame.</summary>
    public void Act()
    {
        var windows = game.Get<IMiningWindowService>();
        var open = windows.GetOpenWindow(WindowLayers.Popup) ?? windows.GetOpenWindow(WindowLayers.Window);

        if (open != window)
        {
            (window, openSince) = (open, host.Clock.Time);
        }
        else if (open is { IsClosable: true, CloseButton: { } button } && host.Clock.Time - openSince > SecondsToRead)
        {
            openSince = host.Clock.Time;
            button.Click();
        }
    }
}
