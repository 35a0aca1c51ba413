using Engine.Scene;
using Shaftwell.Cheats;

namespace Gallery;

/// <summary>The developer's screen, which no player ever sees, over a running game.</summary>
internal static class OpenedCheats
{
    /// <param name="page">The class of a page; without one its first page is open.</param>
    public static SceneObject Open(Type? page)
    {
        var command = new InitializeCheatsCommand();
        OpenedWindow.Start().Inject(command);
        var screen = command.BuildScreen();
        screen.PageSelectedHandler(command.CheatService.CheatsRegister.Keys.FirstOrDefault(
            reference => reference.Instance?.GetType() == page));
        return new SceneObject("Cheats");
    }
}
