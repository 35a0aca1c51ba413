using Wicker.Commands;

namespace Shaftwell.Cheats;

/// <summary>
/// Keeps the place of the cheat screen in the start-up, and does nothing there: no player ever meets a cheat. Whoever
/// wants the screen builds it, as the gallery does.
/// </summary>
public sealed class InitializeCheatsCommand(ICheatService cheatService) : ContextCommand
{
    public override void Execute()
    {
    }

    /// <summary>Finds all pages and puts the screen into the scene, open if the developer likes it so.</summary>
    public CheatScreenView BuildScreen()
    {
        cheatService.Initialize();
        var screen = new CheatScreenView();
        GetCheatRoot().Add(screen);
        screen.Initialize(
            cheatService.CheatGroupsRegister, cheatService.QuickAccessRegister, new DefaultCheatViewActivator(),
            cheatService.ShowOnStart);
        return screen;
    }

    private SceneObject GetCheatRoot() => Host.Current.Scene.First<CheatsRoot>()?.SceneObject ?? ContextView;
}
