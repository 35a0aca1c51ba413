using Shaftwell.Scene;
using Shaftwell.Ui;
using Wicker.Models;

namespace Shaftwell.Shop;

/// <summary>
/// Leads from the shop to the Christmas look, unless the player owns it. Before the managers of its cards can work for him, he would only
/// get coins for them.
/// </summary>
public sealed class SkinPackShopOfferMediator(
    ISkinPackService skinPackService, IPlayerModel player, OpenWindowSignal openWindowSignal)
    : SkinPackPriceMediator<SkinPackShopOfferView>
{
    public override void OnRegister()
    {
        base.OnRegister();
        View.Follow(View.BuyButton.Control.Clicked, OpenPopup);

        if (Item == null || player.Level < Calendar.Data.MinRank || skinPackService.IsPurchased(SkinPackName.Christmas))
        {
            View.Deactivate();
        }
    }

    /// <summary>It takes the place of the shop, and comes before the building to which the player goes back after that.</summary>
    private void OpenPopup() => openWindowSignal.Dispatch<SkinPackOfferPopupView>(QueueOptions.Force);
}
