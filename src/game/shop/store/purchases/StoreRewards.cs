using Shaftwell.Rewards;

namespace Shaftwell.Shop;

/// <summary>Hands what was bought for money to the player's wallet, as soon as he collects it.</summary>
public sealed class StoreRewards(ShopCatalog shopCatalog, IMiningRewardService rewardService)
{
    public void Begin()
    {
        shopCatalog.Update.Add(ShopHandler);
        ShopHandler(ShopCatalog.FillEventKey);
    }

    /// <summary>The store may have added products.</summary>
    private void ShopHandler(string change)
    {
        if (change != ShopCatalog.FillEventKey)
        {
            return;
        }

        foreach (var item in shopCatalog.Items)
        {
            item.CollectItemEvent.Add(CollectHandler);
        }
    }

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
