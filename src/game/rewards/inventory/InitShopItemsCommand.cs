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

    public override void Execute()
    {
        Shop.Items = [.. Inventory.Items.OfType<ChestInventoryItem>()];
        FastForward.Options = [.. Inventory.Items.OfType<FastForwardInventoryItem>()];
    }
}
