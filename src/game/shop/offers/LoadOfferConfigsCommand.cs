using Contexts.Commands;
using Contexts.Injection;
using Shaftwell.Core;
using Wicker.Services;

namespace Shaftwell.Shop;

/// <summary>Reads what is offered and when, each document after those that it speaks of.</summary>
public sealed class LoadOfferConfigsCommand : Command
{
    [Inject]
    public IRemoteConfig RemoteConfig { get; set; } = null!;

    [Inject]
    public OffersBundleModel OffersBundleModel { get; set; } = null!;

    [Inject]
    public OffersModel OffersModel { get; set; } = null!;

    [Inject]
    public OffersCalendarModel OffersCalendarModel { get; set; } = null!;

    [Inject]
    public IPurchaseProcessor PurchaseProcessor { get; set; } = null!;

    [Inject]
    public SaveService Saves { get; set; } = null!;

    public override void Execute()
    {
        Read<List<BundlesDataRaw>>("bundles", OffersBundleModel.SetConfig);
        Read<List<OffersDataRaw>>("offers", OffersModel.SetConfig);
        Read<List<OfferCalendarRaw>>("bundle_calendar", OffersCalendarModel.SetConfig);
        Read<List<OfferCalendarRaw>>("bundle_calendar_last_chance", OffersCalendarModel.SetLastChanceConfig);
        Read<OfferCalendarRaw>("special_offer", OffersCalendarModel.SetSpecialOfferConfig);
        Read<bool>("offer_auto_showing", isOn => OffersCalendarModel.IsAutoShowing = isOn);
        Saves.Keep("special_offer_state.data", OffersCalendarModel.GetSpecialOfferState, OffersCalendarModel.Restore)
            .When(OffersCalendarModel.SpecialOfferChanged).Always();
        PurchaseProcessor.ProcessPurchaseEvent.Add(NoticeSpecialOffer);
    }

    private void Read<T>(string key, Action<T> take)
    {
        if (RemoteConfig.TryGetDocument<T>(key, out var document))
        {
            take(document);
        }
    }

    /// <summary>It is bought as soon as it is paid for, and by no other purchase.</summary>
    private void NoticeSpecialOffer(StorePurchase purchase)
    {
        if (purchase.ProductId == OffersCalendarModel.SpecialOffer?.Bundle.Id)
        {
            OffersCalendarModel.SetSpecialOfferAsPurchased();
        }
    }
}
