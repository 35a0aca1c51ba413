using Contexts.Commands;
using Contexts.Injection;

namespace Shaftwell.Rewards;

/// <summary>Puts the goods on sale: chests here, fast-forwards there.</summary>
public sealed class InitShopItemsCommand : Command
{
    [Inject]
    public IInventory Inventory { get; set; } = null!;

    [Inject]
    public IGameShopModel Shop { get; set; } = null!;

    [Inject]
    public IFastForward FastForward { get; set; } = null!;

    [Inject]
    public Injector Injector { get; set; } = null!;

    public override void Execute()
    {
        ChestItem[] chests = [.. Inventory.Items.OfType<ChestInventoryItem>().Select(item => new ChestItem(item))];
        Shop.Items = chests;
        Shop.MaxHoursTimer = chests.Max(chest => chest.MaxHoursTimer);
        var fastForwards = Inventory.Items.OfType<FastForwardInventoryItem>();
        FastForward.Options = [.. fastForwards.Select(item => new FastForwardProductData(item))];

        // From here on, free ones come by themselves.
        foreach (var chest in chests)
        {
            Injector.Inject(chest);
        }
    }
}
