using Shaftwell.Ui;

namespace Shaftwell.Shop;

/// <summary>Shows what the Christmas look costs.</summary>
public interface ISkinPackPriceView
{
    StruckPrice OldPrice { get; }

    /// <summary>Has the present price on it.</summary>
    CandyButton BuyButton { get; }

    Flag DiscountFlag { get; }

    /// <param name="item">What is sold now.</param>
    /// <param name="discount">What one saves now, in percent.</param>
    void SetPrices(ShopItem item, int discount)
    {
        OldPrice.Text = item.GetOldPrice(discount);
        BuyButton.Text = item.Price;
        DiscountFlag.Text = "-" + Localization.Percent(discount);
        OldPrice.Active = DiscountFlag.Active = discount > 0;
    }
}

/// <summary>Keeps a view up to date about the price of the Christmas look, which changes before the player's eyes.</summary>
public abstract class SkinPackPriceMediator<TView> : Mediator<TView>
    where TView : View, ISkinPackPriceView
{
    [Inject] public SkinPackOfferCalendar Calendar { get; set; } = null!;
    [Inject] public TimerService TimerService { get; set; } = null!;
    [Inject] public ShopCatalog ShopCatalog { get; set; } = null!;

    /// <summary>What is sold now, if the store has it.</summary>
    protected ShopItem? Item { get; private set; }

    public override void OnRegister()
    {
        View.Follow(TimerService.OnTimerUpdate, _ => SetDiscountOffer());
        View.Follow(TimerService.OnTimesUp, SetStandardOffer);
        View.Follow(ShopCatalog.Update, _ => SetCurrentOffer());
        SetCurrentOffer();
        View.BuyButton.Control.IsWary = true;
    }

    private void SetCurrentOffer()
    {
        if (TimerService.IsActive)
        {
            SetDiscountOffer();
        }
        else
        {
            SetStandardOffer();
        }
    }

    private void SetDiscountOffer() => SetOffer(Calendar.DiscountBundle);

    private void SetStandardOffer() => SetOffer(Calendar.DefaultBundle);

    private void SetOffer(BundleData? bundle)
    {
        Item = bundle == null ? null : ShopCatalog.GetShopItem(bundle.Id);

        if (Item != null)
        {
            View.SetPrices(Item, bundle!.Discount);
        }
    }
}
