using Shaftwell.Services;
using Wicker.Models;

namespace Shaftwell.Returning;

/// <summary>
/// Reminds of what the crew has earned meanwhile, a few times a day. Who leaves late in the evening hears of it in the
/// morning.
/// </summary>
public sealed class WelcomeBackBonusNotification(string channelID, PushConfigs.Push config)
    : PushNotification(channelID, config, "Shaftwell.PushNotifications.Notifications.WelcomeBackBonusNotification")
{
    private const int HoursToBeReady = 2;
    private const int MostPerDay = 3;
    private const int BedTime = 23;
    private const int Morning = 7;

    [Inject] public IPlayerModel PlayerModel { get; set; } = null!;

    public override bool IsSuitsConditionsToSchedule =>
        PlayerModel.Level > 1 && WelcomBackPushLogs.Load().ShownToday < MostPerDay;

    public override void Schedule()
    {
        var now = Host.Current.Clock.LocalNow;
        var today = now - now.TimeOfDay;
        var ready = now.AddHours(HoursToBeReady);
        ScheduleDate("_inTime", ready < today.AddHours(BedTime) ? ready : today.AddDays(1).AddHours(Morning));
    }
}
