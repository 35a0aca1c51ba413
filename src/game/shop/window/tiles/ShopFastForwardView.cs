using Shaftwell.Production;
using Shaftwell.Rewards;
using Shaftwell.Sound;
using Wicker.Tools;

namespace Shaftwell.Shop;

/// <summary>Sells a fast-forward, and tells how many coins it brings.</summary>
public sealed class ShopFastForwardView(FastForwardProductData product) : ShopItemView
{
    [Inject] public IFastForward FastForward { get; set; } = null!;
    [Inject] public SoftCurrencyIncomeModel Income { get; set; } = null!;

    public required Action<FastForwardProductData> OnClickEvent { get; init; }

    /// <summary>Uses one that the player has.</summary>
    public required Action<FastForwardProductData> OnUseEvent { get; init; }

    public override IInventoryItem InventoryItem => product.InventoryItem;

    public override bool ItemIsAvailable => FastForward.IsFastForwardAvailable;

    protected override void Initialize()
    {
        Open();
        Tile.Title = product.TimeToSkip;
        Tile.Picture = product.Image;
        Tile.BuyButton.Add(new GemPrice(product.Price));

        // It is spent at once, and whoever taps a chest empty before the shop means the chest.
        Tile.UseButton.Control.IsWary = true;
        Follow(product.InventoryItem.OnAmountAdded, Welcome);
        Follow(product.InventoryItem.OnAmountSpent, Open);
        Follow(Income.Update, _ => TellGain());
        TellGain();
    }

    protected override void OnItemClick() => OnClickEvent(product);

    protected override void ItemPurchase() => OnUseEvent(product);

    private void Open() => Tile.Open(product.InventoryItem.Good.Look.Tone);

    /// <summary>It comes from the popup that has sold it, if one has, and waits here until the player uses it.</summary>
    private void Welcome()
    {
        if (Host.Current.Scene.First<FastForwardPopupView>() is { } popup)
        {
            Tile.Catch(popup.ItemImage, Celebrate);
        }
        else
        {
            Celebrate();
        }
    }

    private void Celebrate()
    {
        Tile.Celebrate("1", Sounds.Claim);
        Tile.CallToUse();
    }

    private void TellGain() =>
        Tile.Note = "<sprite=2> " + StringHelper.ToIdleFormat(FastForward.CalculateEarnings(product.Id));
}
