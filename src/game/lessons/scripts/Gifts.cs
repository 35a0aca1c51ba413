using Shaftwell.Rewards;

namespace Shaftwell.Lessons;

/// <summary>Gives the player what the guide wants him to use. A lesson that he cannot follow would never end.</summary>
internal static class Gifts
{
    public static void GiveIfNone<TItem>(this IInventory inventory)
        where TItem : IInventoryItem
    {
        if (inventory.Get<TItem>() is { Amount: < 1 } item)
        {
            item.AddAmount(1);
        }
    }
}
