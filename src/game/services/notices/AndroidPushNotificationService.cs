using Engine.Device;
using Shaftwell.Core;
using Shaftwell.Sound;
using Shaftwell.Ui;
using Wicker.Services;

namespace Shaftwell.Services;

/// <summary>Lets the device show the reminders, and reports those that came.</summary>
public sealed class AndroidPushNotificationService(
    AppEventsProvider appEvents, IMiningWindowService windowService, OpenWindowSignal openWindowSignal)
    : PushNotificationService
{
    public override void SetConfig(PushConfigs config) => Host.Current.Notices.Register(
        new NoticeChannel(config.ChannelID, config.ChannelName, config.ChannelDescription, Importance.High));

    protected override void EnableNotificationReceivingCallback()
    {
        Host.Current.Notices.Received += OnLocalNotificationReceived;
        appEvents.PauseEvent.Add(TellMissed);
    }

    /// <summary>Where the desktop shows no reminders, the game does. What the crew has earned his greeting tells by itself.</summary>
    private void TellMissed(bool isPaused)
    {
        if (!isPaused && Host.Current.Notices.TakeMissed() is { } notice && notice.Title != WelcomBackPushLogs.Title)
        {
            CoroutineProvider.StartCoroutine(Tell(notice));
        }
    }

    private IEnumerator<Wait> Tell(Notice notice)
    {
        // The greeting is about to open.
        yield return Wait.EndOfFrame;
        yield return Wait.Until(() => windowService is { IsOpening: false, IsSiteWatched: true });
        Sounds.Notice.Play();
        openWindowSignal.Dispatch<AlertView>(options: new AlertOptions
        {
            Message = $"{notice.Title}\n{notice.Text}",
            Picture = new Sprite("icons", notice.LargeIcon),
            StayDuration = 3,
        });
    }

    private void OnLocalNotificationReceived(Notice notice)
    {
        if (notice.Title == WelcomBackPushLogs.Title)
        {
            WelcomBackPushLogs.Load().Save(new WelcomBackPushLogs.WelcomBackPushLog(notice.Title, Host.Current.Clock.LocalNow));
        }

        if (CanSendNotification)
        {
            TickNotificationDelay();
            SessionEventManager.OnEvent("push_open", InstallationReports.AddDevice(new() { ["push_id"] = "NA" }));
        }
    }
}
