using Shaftwell.Rewards;

namespace Shaftwell.Shop;

/// <summary>Sells one thing on a tile of the shop.</summary>
public abstract class ShopItemView : View
{
    /// <summary>What the player may have of it already.</summary>
    public virtual IInventoryItem? InventoryItem => null;

    /// <summary>Whether the player can have some of it at hand, and use it here.</summary>
    public virtual bool KeepsStock => InventoryItem != null;

    /// <summary>Whether the player's rank lets him use it.</summary>
    public virtual bool ItemIsAvailable => false;

    protected ShopTile Tile => (ShopTile)SceneObject;

    /// <summary>Shows what it costs, while the player has none.</summary>
    public void SetPricePanelActive(bool isActive) => Tile.IsForSale = isActive;

    /// <summary>Lets it shine, while the player has one to use.</summary>
    public void SetShineEffect(bool isOn) => Tile.Shines = isOn;

    /// <summary>Lets the player buy it.</summary>
    public void SetClickable(bool isClickable) => Tile.BuyButton.IsUsable = isClickable;

    /// <summary>Uses one that the player has.</summary>
    public void OnItemPurchase() => ItemPurchase();

    protected override void Wake()
    {
        Follow(Tile.BuyButton.Control.Clicked, OnItemClick);
        Initialize();
    }

    /// <summary>Writes the tile.</summary>
    protected abstract void Initialize();

    /// <summary>The player wants to buy it.</summary>
    protected abstract void OnItemClick();

    /// <summary>The player uses one that he has.</summary>
    protected virtual void ItemPurchase()
    {
    }
}
