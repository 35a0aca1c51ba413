using Shaftwell.Production;
using Shaftwell.Rewards;
using Shaftwell.Sound;
using Wicker.Tools;

namespace Shaftwell.Shop;

/// <summary>Sells a fast-forward, and tells how many coins it brings.</summary>
public sealed class ShopFastForwardView(FastForwardProductData product) : ShopItemView
{
    /// <summary>The popup that has sold it leaves first.</summary>
    private const double SecondsToCall = 0.3;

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

    /// <summary>It waits here until the player uses it, and its button calls him.</summary>
    private void Welcome()
    {
        Tile.Celebrate("1", Sounds.Claim);
        Tile.CallToUse(SecondsToCall);
    }

    private void TellGain() =>
        Tile.Note = "<sprite=2> " + StringHelper.ToIdleFormat(FastForward.CalculateEarnings(product.Id));
}
