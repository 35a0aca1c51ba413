using Shaftwell.Core;
using Shaftwell.Ui;

namespace Shaftwell.Services;

/// <summary>Asks for the video of an <see cref="RVButtonView"/> and reports what became of the offer.</summary>
public sealed class RVButtonMediator(SDKBundleService service) : Mediator<RVButtonView>
{
    /// <summary>Whoever plays the videos knows all places by this one name; ours are told apart by the placement.</summary>
    private const string VideoName = "offline_bonusx3";

    private const string Watched = "ad_rewarded_shown";

    private double startTime;

    public override void OnRegister()
    {
        startTime = Host.Current.Clock.Time;
        View.Follow(service.AvailableEvent, UpdateStateHandler);
        View.Follow(View.OnPlacementInitialize, PlacementInitializeHandler);
        View.Follow(View.OnButtonClick, ButtonClickHandler);
        View.Follow(View.OnVideoWatched, VideoWatchedHandler);
    }

    public override void OnRemove()
    {
        if (!View.IsAdWatched)
        {
            AnalyticsRV("ad_rewarded_close");
        }
    }

    private void UpdateStateHandler() => View.UpdateState(
        !service.IsReachable ? VideoState.Offline : service.HasVideoAd ? VideoState.Ready : VideoState.Loading);

    private void PlacementInitializeHandler()
    {
        if (service.HasVideoAd)
        {
            AnalyticsRV("ad_rewarded_ready");
            AnalyticsRVLoaded();
        }

        UpdateStateHandler();
    }

    private void ButtonClickHandler()
    {
        View.ButtonsSwitchStatement(false);
        service.ShowAd(VideoName, View.RVResultHandler);
        UpdateStateHandler();
        AnalyticsRV("ad_rewarded_open");
    }

    private void VideoWatchedHandler(bool passed)
    {
        View.ButtonsSwitchStatement(true);

        if (passed)
        {
            SessionEventManager.SetEventCounter(Watched, SessionEventManager.GetEventCount(Watched) + 1);
            AnalyticsRV(Watched);
        }
    }

    private void AnalyticsRV(string eventId) => Report(eventId, new Dictionary<string, object>
    {
        ["placement_id"] = View.Placement,
        ["rv_parameter"] = View.OpenParameter,
        ["is_spender"] = Payer.HasPaid,
    });

    /// <summary>Tells how long the window was there before it offered the video.</summary>
    private void AnalyticsRVLoaded() => Report("ad_rewarded_loaded", new Dictionary<string, object>
    {
        ["placement"] = View.Placement,
        ["time"] = Host.Current.Clock.Time - startTime,
    });

    private void Report(string eventId, Dictionary<string, object> parameters)
    {
        if (View.Placement != RVPlacement.None)
        {
            SessionEventManager.OnEvent(eventId, parameters);
        }
    }
}
