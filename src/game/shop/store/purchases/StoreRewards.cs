using Shaftwell.Rewards;

namespace Shaftwell.Shop;

/// <summary>Hands what was bought for money to the player's wallet, as soon as he collects it.</summary>
public sealed class StoreRewards(ShopCatalog shopCatalog, IMiningRewardService rewardService)
{
    public void Begin() => shopCatalog.ShopItemEvent.Add(ShopHandler);

    /// <summary>What is paid waits for the player, who collects it when he likes.</summary>
    private void ShopHandler(bool isSuccess, ShopItem? item) => item?.CollectItemEvent.Add(CollectHandler);

    private void CollectHandler(ShopItem item)
    {
        var analyticInfo = new AnalyticInfo(RewardCategory.IAP, item.Id);
        List<RewardUnitBase> parts =
            [.. item.Payload.Select(payload => payload.ToReward(analyticInfo)).OfType<RewardUnitBase>()];

        if (parts.Count == 0)
        {
            return;
        }

        if (item.AnimationId == RewardAnimationId.Single)
        {
            // It has been paid for, so it is granted all the same.
            Journal.Error("Unsupported animation type");
        }

        var reward = item.AnimationId == RewardAnimationId.Multiple ? new AnimatedChestReward(ChestTypes.Custom, parts)
            : parts.Count == 1 ? parts[0]
            : new ComboReward(parts);
        rewardService.AddReward(reward, resolve: true, showSfx: true);
    }
}
