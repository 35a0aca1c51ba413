using Shaftwell.Ui;
using Timer = Shaftwell.Ui.Timer;

namespace Shaftwell.Shop;

/// <summary>Words the time that is left, for as long as there is any.</summary>
public sealed class SkinPackTimerMediator(TimerService timerService) : Mediator<TimerView>
{
    public override void OnRegister()
    {
        View.Follow(timerService.OnTimerUpdate, SetTimerText);
        View.Follow(timerService.OnTimesUp, View.Deactivate);

        if (timerService.IsActive)
        {
            SetTimerText(timerService.CurrentTime);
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
