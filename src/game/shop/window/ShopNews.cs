using Contexts.Injection;
using Shaftwell.Rewards;

namespace Shaftwell.Shop;

/// <summary>What the player has got for nothing and has not seen yet. It lies in the shop.</summary>
public sealed class ShopNews
{
    [Inject]
    public IInventory Inventory { get; set; } = null!;

    [Inject]
    public IGameShopModel Shop { get; set; } = null!;

    [Inject]
    public InventoryConfig InventoryConfig { get; set; } = null!;

    public int Count => Inventory.Items.Count(IsNews);

    /// <summary>The section of the shop that has the first of it, if there is any.</summary>
    public string? Section => Inventory.Items.FirstOrDefault(IsNews) switch
    {
        null => null,
        ChestInventoryItem => "chests",
        _ => "fast_forward",
    };

    /// <summary>Where nothing is kept for later, only chests wait in the shop.</summary>
    private bool IsNews(IInventoryItem item) =>
        item.IsNew && (item is ChestInventoryItem ? Shop.IsChestsActive : InventoryConfig.IsEnabled);
}
