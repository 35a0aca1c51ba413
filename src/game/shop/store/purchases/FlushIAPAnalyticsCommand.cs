using Contexts.Commands;
using Shaftwell.Rewards;

namespace Shaftwell.Shop;

/// <summary>Lets the reports of purchases begin.</summary>
public sealed class FlushIAPAnalyticsCommand(IAPAnalyticsService service, InventoryConfig inventoryConfig) : Command
{
    public override void Execute() => service.SetIapGroup(inventoryConfig.CurrentABGroup);
}
