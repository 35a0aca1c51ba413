using Shaftwell.Sound;
using Shaftwell.Ui;

namespace Shaftwell.Shop;

/// <summary>Sells a product for money.</summary>
public sealed class ProductItemView(ShopItem item, Tone tone) : ShopItemView
{
    private const double PopupLeaves = 0.2;

    [Inject] public IAPService Store { get; set; } = null!;

    /// <summary>Whether nothing else gives more for the money.</summary>
    public bool IsBest { get; init; }

    protected override void Initialize()
    {
        Tile.Open(tone);
        Tile.CostsMoney = true;
        Tile.BuyButton.Tone = Tones.Yellow;
        Tile.Picture = item.Icon;

        if (item.IsPack)
        {
            Tile.Title = item.Title;
            Tile.Contents = new ProductPayloadView(item.Payload);
        }
        else
        {
            var amount = $"{item.Payload.Sum(payload => payload.Quantity)}";
            Tile.Title = amount;
            Follow(item.CollectItemEvent, _ => StartRoutine(Celebrate(amount)));
        }

        if (IsBest)
        {
            Tile.Add(new Flag
            {
                Text = Localization.GetTranslation("shop_best"),
                Anchor = Anchor.TopRight, Offset = new Vector2(-30, 8),
            });
        }

        Follow(item.Update, _ => Redraw());
        Redraw();
    }

    protected override void OnItemClick() => Store.Sell(item, EPurchaseOrigin.store);

    /// <summary>The popup that still lies in front leaves first.</summary>
    private IEnumerator<Wait> Celebrate(string amount)
    {
        yield return Wait.Seconds(PopupLeaves);
        Tile.Celebrate(amount, Sounds.GemWon);
    }

    private void Redraw()
    {
        Tile.BuyButton.Text = item.Price;
        Tile.BuyButton.IsUsable = item.Available;
    }
}
