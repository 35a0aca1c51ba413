namespace Shaftwell.Rewards;

/// <summary>A tile of the shop. Of what it sells, the player may have some already: <see cref="InventoryItemView"/>.</summary>
public interface IShopItemView
{
    IInventoryItem? InventoryItem { get; }

    /// <summary>Whether the player's rank lets him use it.</summary>
    bool ItemIsAvailable { get; }

    /// <summary>Shows what it costs, while the player has none.</summary>
    void SetPricePanelActive(bool isActive);

    /// <summary>Lets it shine, while the player has one to use.</summary>
    void SetShineEffect(bool isOn);

    /// <summary>Lets the player buy with a tap on the tile itself.</summary>
    void SetClickable(bool isClickable);

    /// <summary>Uses one that the player has.</summary>
    void OnItemPurchase();
}
