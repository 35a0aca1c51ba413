using Contexts.Commands;

namespace Shaftwell.Rewards;

/// <summary>From now on the wallet reports; first what the player begins with.</summary>
public sealed class InitEconomyAnalyticsCommand(EconomyAnalyticsService service) : Command
{
    public override void Execute()
    {
        service.Init();
        service.SendPlayerSnapshot();
    }
}
