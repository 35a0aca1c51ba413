using Contexts.Injection;
using Shaftwell.Sound;
using Shaftwell.Ui;

namespace Shaftwell.Shop;

/// <summary>Sells a product for money.</summary>
public sealed class ProductItemView(ShopItem item, Tone tone) : ShopItemView
{
    [Inject]
    public IAPService Store { get; set; } = null!;

    protected override void Initialize()
    {
        Tile.Open(tone);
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
            Follow(item.CollectItemEvent, (_, _) => Tile.Celebrate(amount, Sounds.GemWon));
        }

        Follow(item.Update, _ => Redraw());
        Redraw();
    }

    protected override void OnItemClick()
    {
        item.Buy(EPurchaseOrigin.store);
        Store.Purchase(item.Id);
    }

    private void Redraw()
    {
        Tile.BuyButton.Text = item.Price;
        Tile.BuyButton.IsUsable = item.Available;
    }
}
