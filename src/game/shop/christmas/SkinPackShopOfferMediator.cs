using Shaftwell.Scene;
using Shaftwell.Ui;

namespace Shaftwell.Shop;

/// <summary>Leads from the shop to the Christmas look, unless the player owns it.</summary>
public sealed class SkinPackShopOfferMediator(ISkinPackService skinPackService, OpenWindowSignal openWindowSignal)
    : SkinPackPriceMediator<SkinPackShopOfferView>
{
    public override void OnRegister()
    {
        base.OnRegister();
        View.Follow(View.BuyButton.Control.Clicked, OpenPopup);

        if (Item == null || skinPackService.IsPurchased(SkinPackName.Christmas))
        {
            View.Deactivate();
        }
    }

    private void OpenPopup()
    {
        CloseWindowSignal.Dispatch(WindowLayers.Window);
        openWindowSignal.Dispatch<SkinPackOfferPopupView>(QueueOptions.Queued);
    }
}
