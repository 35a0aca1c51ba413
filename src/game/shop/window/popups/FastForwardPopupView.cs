using Shaftwell.Production;
using Shaftwell.Rewards;
using Shaftwell.Ui;

namespace Shaftwell.Shop;

/// <summary>Sells a fast-forward.</summary>
public sealed class FastForwardPopupView() : ShopItemPopupView<FastForwardPopupOptions>(0xB77BFF), IWindow
{
    private readonly Label earnings = new() { Style = Letters.Hero with { Size = 84 } };
    private readonly Message advice = new();

    [Inject] public IFastForward FastForward { get; set; } = null!;
    [Inject] public FastForwardAnimationSignal FastForwardAnimationSignal { get; set; } = null!;
    [Inject] public SoftCurrencyIncomeModel Income { get; set; } = null!;

    private FastForwardProductData Data => GivenOptions!.Data;

    public static Element Create() => new FastForwardPopupView().Build();

    protected override void InitPopup()
    {
        Frame.Title = Translate("Fast_Forwards_title");
        Frame.Sign.Tone = Tones.Purple;
        ItemImage.Sprite = Data.Image;
        Frame.Content.Add(new Label(Data.TimeToSkip)
        {
            Style = Letters.Name with { Size = 62 },
        });
        Frame.Content.Add(new Card
        {
            Box = Boxes.GoldenCard, Along = Placing.Middle, Height = 150, Content = { earnings },
        });
        Frame.Content.Add(advice);
        Follow(Income.Update, _ => TellGain());
        TellGain();
        var price = FastForward.GetPrice(Data);

        if (price < 1)
        {
            ItemButton.Icon = Icons.Gem;
            ItemButton.Text = Translate("shop_free_button");
        }
        else
        {
            ItemButton.Add(new GemPrice(price));
        }
    }

    protected override void OnItemClick() =>
        FastForwardAnimationSignal.Dispatch(Data, new InventoryItemSource(RewardCategory.shop, "", IsFree: false));

    /// <summary>His income may change while he thinks about it, as when its doubling ends.</summary>
    private void TellGain()
    {
        earnings.Text = Localization.Coins(FastForward.CalculateEarnings(Data.Id));
        advice.Text = Translate(FastForward.ComesTooLate(Data.Id) ? "fast_forward_too_late" : "fast_forward_explained");
    }
}
