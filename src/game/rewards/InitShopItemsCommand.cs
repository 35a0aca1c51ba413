using Contexts.Commands;

namespace Shaftwell.Rewards;

/// <summary>Puts the goods on sale: chests here, fast-forwards there.</summary>
public sealed class InitShopItemsCommand(
    IInventory inventory, IGameShopModel shop, IFastForward fastForward, Injector injector)
    : Command
{
    public override void Execute()
    {
        ChestItem[] chests = [.. inventory.Items.OfType<ChestInventoryItem>().Select(item => new ChestItem(item))];
        shop.Items = chests;
        shop.MaxHoursTimer = chests.Max(chest => chest.MaxHoursTimer);
        var fastForwards = inventory.Items.OfType<FastForwardInventoryItem>();
        fastForward.Options = [.. fastForwards.Select(item => new FastForwardProductData(item))];

        // From here on, free ones come by themselves.
        foreach (var chest in chests)
        {
            injector.Inject(chest);
        }
    }
}
