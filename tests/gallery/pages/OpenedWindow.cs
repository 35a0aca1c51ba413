using Engine;
using Engine.Scene;
using Shaftwell;
using Shaftwell.Core;
using Shaftwell.Ui;

namespace Gallery;

/// <summary>A window of the real game, opened as its features open it.</summary>
internal static class OpenedWindow
{
    public static SceneObject Open(Type window)
    {
        var host = Host.Current;
        var injector = Game.Begin(host, hasSite: false).Context.Injector;

        while (!injector.Get<AppStateModel>().IsInitialized)
        {
            host.Step(0.05);
        }

        injector.Get<OpenWindowSignal>().Dispatch(WindowExamples.For(window));
        return new SceneObject("Window");
    }
}
