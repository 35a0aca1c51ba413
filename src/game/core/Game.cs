using Engine;
using Engine.Scene;

namespace Shaftwell.Core;

/// <summary>The whole game as one call, for the window, the tests and the player without a window.</summary>
public static class Game
{
    /// <summary>Puts the scene together; from then on the host's steps are the game.</summary>
    public static GameRoot Begin(Host host)
    {
        using var scope = host.Enter();
        var root = new GameRoot();

        // The context must be there before the first view joins it.
        var gameRoot = new SceneObject("GameRoot") { root };
        host.Scene.Add(gameRoot);
        gameRoot.Add(new SceneObject("Wrapper") { new Wrapper() });
        return root;
    }
}
