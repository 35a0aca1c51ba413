namespace Shaftwell.Shop;

/// <summary>
/// Sells the Christmas look at the price that the player sees. The window closes first, so that nothing lies between him
/// and the store.
/// </summary>
public sealed class SkinPackOfferPopupMediator(IAPService store) : SkinPackPriceMediator<SkinPackOfferPopupView>
{
    private ShopItem? wanted;

    public override void OnRegister()
    {
        base.OnRegister();
        View.Follow(View.BuyButton.Control.Clicked, Purchase);
        View.Follow(View.CompleteHideEvent, Pay);
    }

    private void Purchase()
    {
        if (View.IsWindowInitialized)
        {
            wanted = Item;
            View.Hide();
        }
    }

    private void Pay()
    {
        if (wanted != null)
        {
            store.Sell(wanted, EPurchaseOrigin.store);
        }
    }
}
