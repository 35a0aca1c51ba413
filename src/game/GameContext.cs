using Contexts;
using Shaftwell.Startup;
using Wicker.Payloads;

namespace Shaftwell;

/// <summary>The one place where the whole game is put together: what is injected, and what signals set off.</summary>
public sealed partial class GameContext : Context
{
    /// <summary>How far the loading screen gets while the game waits for its settings.</summary>
    private const float LaunchProgress = 85;

    public GameContext(SceneObject root, Platform platform)
        : base(root)
    {
        BindServices(platform);
        BindMediators();
        BindCommands();
    }

    /// <summary>Begins the start-up. It waits once and then goes on by itself.</summary>
    public void Launch()
    {
        Injector.Get<StartSignal>().Dispatch();
        Host.Current.Scene.First<LoadingScreenView>()?.SetProgress(LaunchProgress);
    }
}
