using Contexts.Commands;
using Shaftwell.Core;
using Wicker.Services;

namespace Shaftwell.Shop;

/// <summary>Reads what is offered and when, each document after those that it speaks of.</summary>
public sealed class LoadOfferConfigsCommand(
    IRemoteConfig remoteConfig,
    OffersBundleModel offersBundleModel,
    OffersModel offersModel,
    OffersCalendarModel offersCalendarModel,
    IPurchaseProcessor purchaseProcessor,
    SaveService saves)
    : Command
{
    public override void Execute()
    {
        remoteConfig.ReadDocument<List<BundlesDataRaw>>("bundles", offersBundleModel.SetConfig);
        remoteConfig.ReadDocument<List<OffersDataRaw>>("offers", offersModel.SetConfig);
        remoteConfig.ReadDocument<List<OfferCalendarRaw>>("bundle_calendar", offersCalendarModel.SetConfig);
        remoteConfig.ReadDocument<List<OfferCalendarRaw>>("bundle_calendar_last_chance", offersCalendarModel.SetLastChanceConfig);
        remoteConfig.ReadDocument<OfferCalendarRaw>("special_offer", offersCalendarModel.SetSpecialOfferConfig);
        remoteConfig.ReadDocument<bool>("offer_auto_showing", isOn => offersCalendarModel.IsAutoShowing = isOn);
        saves.Keep("special_offer_state.data", offersCalendarModel.GetSpecialOfferState, offersCalendarModel.Restore)
            .When(offersCalendarModel.SpecialOfferChanged).Always();
        purchaseProcessor.ProcessPurchaseEvent.Add(NoticeSpecialOffer);
    }

    /// <summary>It is bought as soon as it is paid for, and by no other purchase.</summary>
    private void NoticeSpecialOffer(StorePurchase purchase)
    {
        if (purchase.ProductId == offersCalendarModel.SpecialOffer?.Bundle.Id)
        {
            offersCalendarModel.SetSpecialOfferAsPurchased();
        }
    }
}
