using Contexts.Injection;
using Shaftwell.Scene;
using Shaftwell.Ui;

namespace Shaftwell.Shop;

/// <summary>Leads from the shop to the Christmas look, unless the player owns it.</summary>
public sealed class SkinPackShopOfferMediator : SkinPackPriceMediator<SkinPackShopOfferView>
{
    [Inject]
    public ISkinPackService SkinPackService { get; set; } = null!;

    [Inject]
    public OpenWindowSignal OpenWindowSignal { get; set; } = null!;

    public override void OnRegister()
    {
        base.OnRegister();
        View.Follow(View.BuyButton.Control.Clicked, OpenPopup);

        if (Item == null || SkinPackService.IsPurchased(SkinPackName.Christmas))
        {
            View.Deactivate();
        }
    }

    private void OpenPopup()
    {
        CloseWindowSignal.Dispatch(WindowLayers.Window);
        OpenWindowSignal.Dispatch<SkinPackOfferPopupView>(QueueOptions.Queued);
    }
}
