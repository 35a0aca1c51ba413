using Contexts.Commands;
using Contexts.Signals;
using Shaftwell.Core;
using Shaftwell.Production;
using Shaftwell.Rewards;

namespace Shaftwell.Shop;

/// <summary>Buys a fast-forward.</summary>
public sealed class FastForwardAnimationSignal : Signal<FastForwardProductData, InventoryItemSource>;

/// <summary>Where something that the player can keep comes from, as the event log names it.</summary>
/// <param name="Category">The place.</param>
/// <param name="Subcategory">More about it.</param>
/// <param name="IsFree">Whether it costs nothing there.</param>
public sealed record InventoryItemSource(RewardCategory Category, object Subcategory, bool IsFree);

/// <summary>Takes the gems. The player keeps the fast-forward, or uses it at once where nothing is kept.</summary>
public sealed class FastForwardAnimationCommand(
    FastForwardProductData product,
    InventoryItemSource inventoryItemSource,
    IFastForward fastForward,
    IMiningRewardService rewardService,
    IMiningPlayerModel playerModel,
    InventoryConfig inventoryConfig)
    : Command
{
    public override void Execute()
    {
        var price = inventoryItemSource.IsFree ? 0 : fastForward.GetPrice(product);

        if (!rewardService.TryWithdrawHC(price, RewardCategory.booster, 1))
        {
            Fail();
            return;
        }

        SendAnalytics();

        if (inventoryConfig.IsEnabled)
        {
            var source = new AnalyticInfo(inventoryItemSource.Category, inventoryItemSource.Subcategory);
            rewardService.AddItemAmount(product.InventoryItem, 1, source);
        }
        else
        {
            fastForward.Use(product);
        }
    }

    private void SendAnalytics() => SessionEventManager.OnEvent("booster_purchased", new Dictionary<string, object>
    {
        ["booster_type"] = 1,
        ["booster_id"] = product.Id,
        ["user_level"] = playerModel.Level,
        ["user_coins"] = playerModel.Coins,
        ["user_gems"] = playerModel.Hard,
        ["is_spender"] = Payer.HasPaid,
    });
}
