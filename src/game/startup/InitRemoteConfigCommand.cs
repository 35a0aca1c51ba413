using Contexts.Commands;
using Contexts.Injection;
using Engine.Time;
using Wicker.Services;

namespace Shaftwell.Startup;

/// <summary>Sets what stands in no document, and holds the start-up while the player looks at its picture.</summary>
public sealed class InitRemoteConfigCommand : Command
{
    private const double Hold = 5;
    private const string RewardedVideos = "5f2c81d07ae9b364";

    [Inject]
    public IRemoteConfig Service { get; set; } = null!;

    [Inject]
    public CoroutineProvider Provider { get; set; } = null!;

    public override void Execute()
    {
        Retain();
        Service.SetDefault("max_mediation_id", RewardedVideos, hardCode: true);
        Service.SetDefault("version", "editor");
        Provider.StartCoroutine(ReleaseLater());
    }

    private IEnumerator<Wait> ReleaseLater()
    {
        yield return Wait.Seconds(Hold);
        Release();
    }
}
