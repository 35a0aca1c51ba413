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

    /// <summary>Whoever has only looked at it is back in the shop.</summary>
    private void OpenPopup() => openWindowSignal.Dispatch<SkinPackOfferPopupView>(QueueOptions.ForceQueued);
}
