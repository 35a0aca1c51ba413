using Shaftwell.Returning;
using Shaftwell.Rewards;
using Shaftwell.Tutorial;

namespace Shaftwell.Lessons;

/// <summary>There is a present for each day. The player sees them all before he takes the first.</summary>
public sealed class DailyBonusTutorialScript : TutorialScript
{
    [Inject] public DailyBonusModel DailyBonus { get; set; } = null!;
    [Inject] public RewardItemModel Rewards { get; set; } = null!;

    private static DailyBonusWindowView? Window => Host.Current.Scene.First<DailyBonusWindowView>();

    protected override void BuildDefaultTutorial()
    {
        if (Window != null)
        {
            Lesson.LeaveWindowsOpen();
        }
        else
        {
            Say("tuto_p2_11").Named("TutorialStep_OpenDailyBonus").TapToGoOn().Shaded()
                .ThenOpen<DailyBonusWindowView>(FromLastDayToToday);
        }

        Watch().Named("TutorialStep_ScrollDailyBonus")
            .When<DailyBonusWindowView>().Until(static () => Window is not { IsScrolled: false });

        // Whoever takes it at once has understood.
        Say("tuto_p2_12", pose: null).InPassing()
            .Find<DailyBonusWindowView>("claim_daily_bonus_btn", static window => window.Button);
        Say("tuto_p2_13", pose: null).Shaded().Show("daily_present").Sparing("daily_presents")
            .Tap("claim_daily_bonus_btn", finger: (80, -20));

        // She would stand before the present on its way to the counter.
        Say("tuto_p2_14").When(() => Window == null && !Rewards.IsPresenting).Flipped().TapToGoOn();
    }

    /// <summary>There it has no lesson.</summary>
    protected override void BuildTutorial_alt_2()
    {
    }

    private DailyBonusWindowOptions FromLastDayToToday() =>
        new() { FromPosition = DailyBonus.RewardsList.Count - 1, Delay = 1, Duration = 5 };
}
