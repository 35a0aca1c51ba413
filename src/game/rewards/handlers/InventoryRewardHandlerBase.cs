using Contexts.Injection;
using Engine.Log;

namespace Shaftwell.Rewards;

/// <summary>Gives the player something to keep for later.</summary>
public abstract class InventoryRewardHandlerBase<T> : RewardHandler<T>
    where T : RewardUnitBase
{
    [Inject]
    public IMiningRewardService RewardService { get; set; } = null!;

    [Inject]
    public IInventory Inventory { get; set; } = null!;

    public override void Execute(bool showSfx)
    {
        if (Inventory.Find(Reward.Kind) is not { } item)
        {
            Journal.Error($"Unsupported type {Reward.Kind}");
            return;
        }

        RewardService.AddItemAmount(item, (int)Reward.Quantity, Reward.AnalyticInfo);
        ShowAnimation(showSfx);
    }
}

public sealed class ChestRewardHandler : InventoryRewardHandlerBase<ChestReward>;

public sealed class FastForwardRewardHandler : InventoryRewardHandlerBase<FastForwardReward>;
