using Contexts.Commands;
using Contexts.Injection;
using Shaftwell.Rewards;

namespace Shaftwell.Shop;

/// <summary>Lets the reports of purchases begin.</summary>
public sealed class FlushIAPAnalyticsCommand : Command
{
    [Inject]
    public IAPAnalyticsService Service { get; set; } = null!;

    [Inject]
    public InventoryConfig InventoryConfig { get; set; } = null!;

    public override void Execute() => Service.SetIapGroup(InventoryConfig.CurrentABGroup);
}
