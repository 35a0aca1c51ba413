using Contexts.Commands;
using Contexts.Injection;
using Wicker.Services;

namespace Shaftwell.Shop;

/// <summary>Reads for how much the Christmas look is sold, and when.</summary>
public sealed class LoadSkinPackConfigCommand : Command
{
    [Inject]
    public IRemoteConfig RemoteConfig { get; set; } = null!;

    [Inject]
    public OffersBundleModel OffersBundleModel { get; set; } = null!;

    [Inject]
    public SkinPackOfferCalendar Calendar { get; set; } = null!;

    [Inject]
    public TimerService TimerService { get; set; } = null!;

    public override void Execute()
    {
        if (RemoteConfig.TryGetDocument<SkinPackOfferData>("xmas_offer_config", out var offers))
        {
            Calendar.Data = offers;
        }

        if (RemoteConfig.TryGetDocument<SkinPackBundlesData>("xmas_bundles_config", out var bundles))
        {
            Calendar.DefaultBundle = OffersBundleModel.ConvertBundleData(bundles.DefaultBundle);
            Calendar.DiscountBundle = OffersBundleModel.ConvertBundleData(bundles.DiscountBundle);
        }

        TimerService.StartTimer();
    }
}
