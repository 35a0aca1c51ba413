using Contexts.Commands;
using Shaftwell.Services;
using Wicker.Services;

namespace Shaftwell.Startup;

/// <summary>Sets what stands in no document, and holds the start-up while the player looks at its picture.</summary>
public sealed class InitRemoteConfigCommand(IRemoteConfig service, CoroutineProvider provider) : Command
{
    /// <summary>In seconds.</summary>
    public const double Hold = 5;

    public override void Execute()
    {
        Retain();
        service.SetDefault(VideoSupply.UnitKey, VideoSupply.DefaultUnit, hardCode: true);
        service.SetDefault("version", "editor");
        provider.StartCoroutine(ReleaseLater());
    }

    private IEnumerator<Wait> ReleaseLater()
    {
        yield return Wait.Seconds(Hold);
        Release();
    }
}
