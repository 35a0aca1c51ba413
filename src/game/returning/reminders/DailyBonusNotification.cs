using Shaftwell.Core;
using Shaftwell.Services;
using Wicker.Models;

namespace Shaftwell.Returning;

/// <summary>
/// Reminds of today's present, or in the morning of the next one, whoever has begun the game more than once. Nothing counts that
/// beyond the first time, so it keeps silent.
/// </summary>
public sealed class DailyBonusNotification(string channelID, PushConfigs.Push config)
    : PushNotification(channelID, config, "Shaftwell.PushNotifications.Notifications.DailyBonusNotification")
{
    private static readonly TimeSpan Morning = TimeSpan.FromHours(9);

    [Inject] public IPlayerModel PlayerModel { get; set; } = null!;
    [Inject] public DailyBonusModel DailyBonusModel { get; set; } = null!;
    [Inject] public ITutorialService TutorialService { get; set; } = null!;

    public override bool IsSuitsConditionsToSchedule =>
        Launches.Count > 1
        && PlayerModel.Level > 1
        && TutorialService.IsTutorialDone(ShaftwellTutorials.DailyBonus);

    public override void PostConstruct()
    {
        TutorialService.OnTutorialCompleteEvent.Add(_ => Service.RequestAuthorization(() => IsSuitsConditionsToSchedule));
        base.PostConstruct();
    }

    public override void Schedule()
    {
        var now = Host.Current.Clock.LocalNow;
        var first = DailyBonusModel.IsRewardCollected ? now - now.TimeOfDay + TimeSpan.FromDays(1) + Morning : now.AddHours(1);
        ScheduleDate("_inTime", first);
        ScheduleDate("_in3Hours", first.AddHours(3));
    }
}
