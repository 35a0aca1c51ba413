using Contexts.Injection;
using Contexts.Views;
using Shaftwell.Ui;
using Timer = Shaftwell.Ui.Timer;

namespace Shaftwell.Shop;

/// <summary>Words the time that is left, for as long as there is any.</summary>
public sealed class SkinPackTimerMediator : Mediator<TimerView>
{
    [Inject]
    public TimerService TimerService { get; set; } = null!;

    public override void OnRegister()
    {
        View.Follow(TimerService.OnTimerUpdate, SetTimerText);
        View.Follow(TimerService.OnTimesUp, View.Deactivate);

        if (TimerService.IsActive)
        {
            SetTimerText(TimerService.CurrentTime);
        }
        else
        {
            View.Deactivate();
        }
    }

    private void SetTimerText(TimeSpan left) => View.SetTime(
        !View.IsAdaptive ? Timer.GetRemainingTimeFormat(left, Timer.TimeFormat.DayHourMin)
        : left.TotalHours >= 24 ? Write(left, Timer.TimeFormat.DayHour, "xmas_offer_timer")
        : Write(left, Timer.TimeFormat.HourMin, "offer_ends_in"));

    private static string Write(TimeSpan left, Timer.TimeFormat format, string sentence) =>
        Timer.GetRemainingTimeFormat(left, format, Localization.GetTranslation(sentence));
}
