using Contexts.Commands;
using Contexts.Injection;

namespace Shaftwell.Rewards;

/// <summary>From now on the wallet reports; first what the player begins with.</summary>
public sealed class InitEconomyAnalyticsCommand : Command
{
    [Inject]
    public EconomyAnalyticsService Service { get; set; } = null!;

    public override void Execute()
    {
        Service.Init();
        Service.SendPlayerSnapshot();
    }
}
