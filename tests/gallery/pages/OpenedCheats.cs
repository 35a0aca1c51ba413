using Contexts.Injection;
using Engine;
using Engine.Scene;
using Shaftwell.Attic;
using Shaftwell.Cheats;

namespace Gallery;

/// <summary>The developer's screen, which no player ever sees, over a running game.</summary>
internal static class OpenedCheats
{
    /// <param name="page">The class of a page; without one its first page is open.</param>
    public static SceneObject Open(Type? page)
    {
        var game = OpenedWindow.Start();
        var screen = game.Get<Injector>().Make<InitializeCheatsCommand>().BuildScreen();
        screen.PageSelectedHandler(game.Get<ICheatService>().CheatsRegister.Keys.FirstOrDefault(
            reference => reference.Instance?.GetType() == page));
        return new SceneObject("Cheats");
    }

    /// <summary>The panel from before that screen, which removes itself wherever it is put.</summary>
    public static SceneObject OpenPanel(string page)
    {
        var panel = new CheatPanelView();
        OpenedWindow.Start().Get<Injector>().Inject(panel);
        Host.Current.Scene.Add(panel.Canvas);
        panel.SubscribeForCallbacks();
        panel.Open(page);
        return new SceneObject("Panel");
    }

    /// <summary>How the sale stands, as text over the game.</summary>
    public static SceneObject OpenSandbox()
    {
        OpenedWindow.Start().Get<Injector>().Inject(new BoosterSandboxService());
        return new SceneObject("Sandbox");
    }
}
