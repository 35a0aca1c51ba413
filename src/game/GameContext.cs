using Contexts;
using Engine.Scene;
using Shaftwell.Startup;
using Wicker.Payloads;

namespace Shaftwell;

/// <summary>The one place where the whole game is put together: what is injected, and what signals set off.</summary>
public sealed partial class GameContext(SceneObject root, SceneTree scene, Platform platform) : Context(root, scene)
{
    /// <summary>How far the loading screen gets while the game waits for its settings.</summary>
    private const float LaunchProgress = 85;

    private readonly SceneTree scene = scene;

    // Its bindings are made before a constructor of its own could run.
    private readonly Platform platform = platform;

    /// <summary>Begins the start-up. It waits once and then goes on by itself.</summary>
    public override void Launch()
    {
        Injector.Get<StartSignal>().Dispatch();
        scene.First<LoadingScreenView>()?.SetProgress(LaunchProgress);
    }

    protected override void MapBindings()
    {
        BindStore();
        BindServices();
        BindSignals();
        BindModels();
        BindMediators();
        BindCommands();
        BindAttic();
    }
}
