using Contexts.Commands;
using Wicker.Services;

namespace Shaftwell.Shop;

/// <summary>Reads for how much the Christmas look is sold, and when.</summary>
public sealed class LoadSkinPackConfigCommand(
    IRemoteConfig remoteConfig,
    OffersBundleModel offersBundleModel,
    SkinPackOfferCalendar calendar,
    TimerService timerService)
    : Command
{
    public override void Execute()
    {
        remoteConfig.ReadDocument<SkinPackOfferData>("xmas_offer_config", offers => calendar.Data = offers);
        remoteConfig.ReadDocument<SkinPackBundlesData>("xmas_bundles_config", bundles =>
        {
            calendar.DefaultBundle = offersBundleModel.ConvertBundleData(bundles.DefaultBundle);
            calendar.DiscountBundle = offersBundleModel.ConvertBundleData(bundles.DiscountBundle);
        });
        timerService.StartTimer();
    }
}
