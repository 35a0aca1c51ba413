using Engine;
using Engine.Scene;
using Shaftwell.Core;
using Shaftwell.Ui;

namespace Gallery;

/// <summary>A window of the real game, opened as its features open it.</summary>
internal static class OpenedWindow
{
    /// <summary>What windows are told that cannot open without.</summary>
    private static readonly Dictionary<Type, WindowOptions> Options = new()
    {
        [typeof(AlertView)] = new AlertOptions { Message = "network_error_overlay_message" },
    };

    public static SceneObject Open(Type window)
    {
        var host = Host.Current;
        var injector = Game.Begin(host, hasSite: false).Context.Injector;

        while (!injector.Get<AppStateModel>().IsInitialized)
        {
            host.Step(0.05);
        }

        injector.Get<OpenWindowSignal>().Dispatch(new OpenWindowRequest
        {
            Type = window, Options = { WindowOptions = Options.GetValueOrDefault(window) ?? new WindowOptions() },
        });
        return new SceneObject("Window");
    }
}
