using Shaftwell.Rewards;

namespace Shaftwell.Shop;

/// <summary>Sells one thing on a tile of the shop.</summary>
public abstract class ShopItemView : View, IShopItemView
{
    /// <summary>What the player may have of it already.</summary>
    public virtual IInventoryItem? InventoryItem => null;

    /// <summary>Whether the player can have some of it at hand, and use it here.</summary>
    public virtual bool KeepsStock => InventoryItem != null;

    public virtual bool ItemIsAvailable => false;

    protected ShopTile Tile => (ShopTile)SceneObject;

    public void SetPricePanelActive(bool isActive) => Tile.IsForSale = isActive;

    public void SetShineEffect(bool isOn) => Tile.Shines = isOn;

    public void SetClickable(bool isClickable)
    {
        if (ItemIsAvailable)
        {
            Tile.BuyButton.IsUsable = isClickable;
        }
    }

    public void OnItemPurchase() => ItemPurchase();

    protected override void Wake()
    {
        Tile.UseButton.Active = false;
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
