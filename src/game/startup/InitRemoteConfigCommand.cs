using Contexts.Commands;
using Contexts.Injection;
using Engine.Time;
using Shaftwell.Services;
using Wicker.Services;

namespace Shaftwell.Startup;

/// <summary>Sets what stands in no document, and holds the start-up while the player looks at its picture.</summary>
public sealed class InitRemoteConfigCommand : Command
{
    /// <summary>In seconds.</summary>
    public const double Hold = 5;

    [Inject]
    public IRemoteConfig Service { get; set; } = null!;

    [Inject]
    public CoroutineProvider Provider { get; set; } = null!;

    public override void Execute()
    {
        Retain();
        Service.SetDefault("max_mediation_id", SDKBundleService.DefaultUnit, hardCode: true);
        Service.SetDefault("version", "editor");
        Provider.StartCoroutine(ReleaseLater());
    }

    private IEnumerator<Wait> ReleaseLater()
    {
        yield return Wait.Seconds(Hold);
        Release();
    }
}
