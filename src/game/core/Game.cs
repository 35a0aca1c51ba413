using Engine;
using Engine.Scene;
using Shaftwell.Scene;
using Shaftwell.Ui;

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
        gameRoot.Add(new SceneObject("Sound") { new SoundManager(), new HapticFeedback(), new SeaAir() });
        gameRoot.Add(new CameraRig());
        var site = new GameScene();
        gameRoot.Add(site);
        gameRoot.Add(new GoldTraffic(site.Gold));
        return root;
    }
}
