using Shaftwell.Hud;
using Shaftwell.Rewards;
using Shaftwell.Sound;
using Shaftwell.Ui;

namespace Shaftwell.Shop;

/// <summary>Tokens that are sold for gems, as the document "prestige_currency_shop" lists them.</summary>
/// <param name="Id">Its name.</param>
/// <param name="Amount">How many tokens.</param>
/// <param name="Price">In gems.</param>
/// <param name="Icon">The name of its picture.</param>
public sealed record PrestigeCurrencyShopItem(string Id, int Amount, int Price, string Icon)
{
    public Sprite Image => new("icons", Icon);
}

/// <summary>Sells tokens.</summary>
public sealed class PrestigeCurrencyView(PrestigeCurrencyShopItem item) : ShopItemView
{
    [Inject] public AddUiCurrencySignal AddUiCurrencySignal { get; set; } = null!;
    [Inject] public ShowSFXSignal ShowSfxSignal { get; set; } = null!;
    [Inject] public OpenWindowSignal OpenWindowSignal { get; set; } = null!;

    protected override void Initialize()
    {
        Tile.Open(Tones.Teal);
        Tile.Title = $"{item.Amount}";
        Tile.Picture = item.Image;
        Tile.PictureSize = 132 + (item.Amount / 2f);
        Tile.BuyButton.Add(new GemPrice(item.Price));
        Follow(AddUiCurrencySignal, Celebrate);
    }

    protected override void OnItemClick() =>
        OpenWindowSignal.Dispatch<PrestigeCurrencyPopupView>(options: new PrestigeCurrencyPopupOptions { Item = item });

    private void Celebrate(CurrencyType currency, double amount, bool isTotal)
    {
        if (currency == CurrencyType.Prestige && amount == item.Amount)
        {
            Tile.Celebrate($"{item.Amount}", Sounds.TokenWon);
            ShowSfxSignal.Dispatch(RewardEffects.Tokens, new FXData { Position = SceneObject.WorldPosition });
        }
    }
}
