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
        if (remoteConfig.TryGetDocument<SkinPackOfferData>("xmas_offer_config", out var offers))
        {
            calendar.Data = offers;
        }

        if (remoteConfig.TryGetDocument<SkinPackBundlesData>("xmas_bundles_config", out var bundles))
        {
            calendar.DefaultBundle = offersBundleModel.ConvertBundleData(bundles.DefaultBundle);
            calendar.DiscountBundle = offersBundleModel.ConvertBundleData(bundles.DiscountBundle);
        }

        timerService.StartTimer();
    }
}
