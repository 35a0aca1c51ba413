using Contexts.Commands;
using Contexts.Injection;
using Contexts.Signals;
using Shaftwell.Core;
using Shaftwell.Production;

namespace Shaftwell.Rewards;

/// <summary>Buys a fast-forward.</summary>
public sealed class FastForwardAnimationSignal : Signal<FastForwardProductData, InventoryItemSource>;

/// <summary>Where something that the player can keep comes from, as the event log names it.</summary>
/// <param name="Category">The place.</param>
/// <param name="Subcategory">More about it.</param>
/// <param name="IsFree">Whether it costs nothing there.</param>
public sealed record InventoryItemSource(RewardCategory Category, object Subcategory, bool IsFree);

/// <summary>Takes the gems. The player keeps the fast-forward, or uses it at once where nothing is kept.</summary>
public sealed class FastForwardAnimationCommand : Command
{
    [Inject]
    public FastForwardProductData Product { get; set; } = null!;

    [Inject]
    public InventoryItemSource Source { get; set; } = null!;

    [Inject]
    public IFastForward FastForward { get; set; } = null!;

    [Inject]
    public IMiningRewardService RewardService { get; set; } = null!;

    [Inject]
    public IMiningPlayerModel PlayerModel { get; set; } = null!;

    [Inject]
    public InventoryConfig InventoryConfig { get; set; } = null!;

    public override void Execute()
    {
        var price = Source.IsFree ? 0 : FastForward.GetPrice(Product);

        if (!RewardService.TryWithdrawHC(price, RewardCategory.booster, 1))
        {
            Fail();
            return;
        }

        SendAnalytics();

        if (InventoryConfig.IsEnabled)
        {
            var source = new AnalyticInfo(Source.Category, Source.Subcategory);
            RewardService.AddItemAmount(Product.InventoryItem, 1, source);
        }
        else
        {
            FastForward.Use(Product);
        }
    }

    private void SendAnalytics() => SessionEventManager.OnEvent("booster_purchased", new Dictionary<string, object>
    {
        ["booster_type"] = 1,
        ["booster_id"] = Product.Id,
        ["user_level"] = PlayerModel.Level,
        ["user_coins"] = PlayerModel.Coins,
        ["user_gems"] = PlayerModel.Hard,
        ["is_spender"] = Payer.PurchaseCount > 0,
    });
}
