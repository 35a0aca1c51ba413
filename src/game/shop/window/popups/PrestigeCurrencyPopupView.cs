using Shaftwell.Rewards;
using Shaftwell.Ui;

namespace Shaftwell.Shop;

/// <summary>Which tokens the popup sells.</summary>
public sealed class PrestigeCurrencyPopupOptions : WindowOptions
{
    public required PrestigeCurrencyShopItem Item { get; init; }
}

/// <summary>Swaps gems for tokens.</summary>
public sealed class PrestigeCurrencyPopupView() : ShopItemPopupView<PrestigeCurrencyPopupOptions>(0x2FB8A0), IWindow
{
    [Inject] public IMiningRewardService RewardService { get; set; } = null!;

    private PrestigeCurrencyShopItem Item => GivenOptions!.Item;

    public static Element Create() => new PrestigeCurrencyPopupView().Build();

    protected override void InitPopup()
    {
        Frame.Title = Translate("pc_name");
        Frame.Sign.Tone = Tones.Teal;
        ItemImage.Sprite = Item.Image;
        Frame.Content.Add(new Card
        {
            Box = Boxes.GreenCard,
            Along = Placing.Middle,
            Content =
            {
                new Image { Sprite = Icons.Token, Size = new(120) },
                new Label($"{Item.Amount}") { Style = Letters.Hero },
            },
        });
        ItemButton.Add(new GemPrice(Item.Price));
    }

    protected override void OnItemClick()
    {
        if (RewardService.TryWithdrawHC(Item.Price, RewardCategory.PrestigeCurrency, Item.Price))
        {
            RewardService.AddPrestigeCurrency(Item.Amount);
        }
    }
}
