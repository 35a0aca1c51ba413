using Shaftwell.Production;
using Shaftwell.Rewards;

namespace Shaftwell.Lessons;

/// <summary>Gives the player what the guide wants him to use. A lesson that he cannot follow would never end.</summary>
internal static class Gifts
{
    /// <summary>Fills the wallet up to a price, so that nobody has to save for what the guide shows.</summary>
    public static void GiveCoinsFor(this IMiningRewardService rewards, double price, IMiningPlayerModel player)
    {
        if (player.Coins < price)
        {
            rewards.SetCoins(price, refreshUi: true);
        }
    }

    public static void GiveIfNone<TItem>(this IInventory inventory)
        where TItem : IInventoryItem
    {
        if (inventory.Get<TItem>() is { Amount: < 1 } item)
        {
            item.AddAmount(1);
        }
    }
}
