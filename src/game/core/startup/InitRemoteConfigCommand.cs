using Contexts.Commands;
using Contexts.Injection;
using Engine.Time;
using Wicker.Services;

namespace Shaftwell.Core;

/// <summary>Gives values from outside five seconds to arrive, while the player looks at the loading screen.</summary>
public sealed class InitRemoteConfigCommand : Command
{
    private const double Hold = 5;

    [Inject]
    public IRemoteConfig Service { get; set; } = null!;

    [Inject]
    public CoroutineProvider Provider { get; set; } = null!;

    public override void Execute()
    {
        Retain();
        Service.SetDefault("version", "editor");
        Provider.StartCoroutine(ReleaseLater());
    }

    private IEnumerator<Wait> ReleaseLater()
    {
        yield return Wait.Seconds(Hold);
        Release();
    }
}
