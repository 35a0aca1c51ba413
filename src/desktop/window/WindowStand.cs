using System.Text.Json;
using Engine.Storage;
using Raylib_cs;
using Render;

namespace Shaftwell.Desktop;

/// <summary>Where the window stands on the desktop: the first time in the middle of its screen, then as the player left it.</summary>
/// <param name="memory">Keeps it from one start to the next. Without its files the game has none.</param>
internal sealed class WindowStand(Preferences? memory)
{
    private const string PlaceKey = "window_place";
    private const string IsMaximisedKey = "window_is_maximised";

    /// <summary>To which it returns when it is no longer maximised.</summary>
    private WindowPlace place;

    /// <summary>Puts the window there.</summary>
    public void Open()
    {
        var current = Raylib.GetCurrentMonitor();
        var screens = Enumerable.Range(0, Raylib.GetMonitorCount()).OrderByDescending(i => i == current).Select(ScreenOf).ToList();
        var last = Read();
        place = last?.On(screens)
            ?? WindowPlace.FirstOn(screens[0], OperatingSystem.IsMacOS() ? 1 : Raylib.GetWindowScaleDPI().Y);
        Raylib.SetWindowMinSize(WindowPlace.LeastWidth, WindowPlace.LeastHeight);
        Raylib.SetWindowSize(place.Width, place.Height);
        Raylib.SetWindowPosition(place.X, place.Y);

        if (last != null && memory!.GetBool(IsMaximisedKey))
        {
            Raylib.MaximizeWindow();
        }
    }

    /// <summary>Notes where the player has moved it.</summary>
    public void Follow()
    {
        if (!Raylib.IsWindowMaximized() && !Raylib.IsWindowMinimized())
        {
            var corner = Raylib.GetWindowPosition();
            place = new WindowPlace((int)corner.X, (int)corner.Y, Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
        }
    }

    /// <summary>Remembers it for the next start.</summary>
    public void Keep()
    {
        Follow();
        memory?.SetString(PlaceKey, Json.Write(place));
        memory?.SetBool(IsMaximisedKey, Raylib.IsWindowMaximized());
    }

    private WindowPlace? Read()
    {
        try
        {
            return Json.Read<WindowPlace?>(memory?.GetString(PlaceKey, "null") ?? "null");
        }
        catch (JsonException)
        {
            return null;
        }
    }

    private static WindowPlace ScreenOf(int monitor)
    {
        var corner = Raylib.GetMonitorPosition(monitor);
        return new WindowPlace(
            (int)corner.X, (int)corner.Y, Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
    }
}
