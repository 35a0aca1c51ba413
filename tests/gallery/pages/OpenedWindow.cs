using Engine;
using Engine.Scene;
using Player;
using Shaftwell;
using Shaftwell.Ui;
using Wicker.Models;

namespace Gallery;

/// <summary>A window of the real game, opened as its features open it.</summary>
internal static class OpenedWindow
{
    public static SceneObject Open(Type window) => Open(WindowExamples.For(window));

    /// <param name="request">What asks for the window.</param>
    /// <param name="rank">The player's, if it matters.</param>
    public static SceneObject Open(OpenWindowRequest request, int? rank = null)
    {
        var game = Start();
        game.Get<IPlayerModel>().Level = rank ?? game.Get<IPlayerModel>().Level;
        game.Get<OpenWindowSignal>().Dispatch(request);
        return new SceneObject("Window");
    }

    /// <summary>Begins a game, and waits until it is ready.</summary>
    public static GameRoot Start(bool hasSite = false)
    {
        var game = Game.Begin(Host.Current, hasSite, skipsLessons: true);
        game.Load(frame: 0.05);
        return game;
    }
}
