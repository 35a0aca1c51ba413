using Shaftwell.Rewards;
using Shaftwell.Ui;

namespace Shaftwell.Shop;

/// <summary>Sells a chest.</summary>
public class ShopChestView(ChestItem chest) : ShopItemView
{
    [Inject] public IGameShopModel Shop { get; set; } = null!;
    [Inject] public OpenWindowSignal OpenWindowSignal { get; set; } = null!;

    /// <summary>Opens one that the player has.</summary>
    public Action<ChestItem>? OnUseEvent { get; init; }

    public override IInventoryItem InventoryItem => chest.InventoryItem;

    public override bool ItemIsAvailable => Shop.IsChestsActive;

    protected ChestItem Chest => chest;

    protected override void Initialize()
    {
        Tile.Title = Localization.GetTranslation(chest.Name);
        Tile.Picture = chest.ActiveImage;

        if (Shop.IsChestsActive)
        {
            Tile.Open(chest.InventoryItem.Good.Look.Tone);
            Tile.BuyButton.Add(new GemPrice(chest.Cost));
            Tile.Bobs = true;
        }
        else
        {
            Tile.Close(isLocked: true);
            Tile.BuyButton.Text = Localization.GetTranslation("prestige_level", Shop.LevelToUnlockChests);
        }
    }

    protected override void OnItemClick() =>
        OpenWindowSignal.Dispatch<ChestPopupView>(options: new ShopChestOptions { ChestType = chest.ChestType });

    protected override void ItemPurchase() => OnUseEvent?.Invoke(chest);
}
