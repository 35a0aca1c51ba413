using Shaftwell.Core;
using Shaftwell.Statistics;
using Shaftwell.Tutorial;

namespace Shaftwell.Lessons;

/// <summary>With a second mine there is something to compare.</summary>
public sealed class StatisticPanelTutorialScript : TutorialScript
{
    [Inject] public Gates Gates { get; set; } = null!;

    protected override void BuildDefaultTutorial()
    {
        // Whoever has a second mine too early has no statistics yet. It is asked for again at the next start.
        if (!Gates.IsOpen(StatisticsPanelButtonView.Opening))
        {
            return;
        }

        Lesson.CloseWindowsForGood();
        Say("tuto_p4_4", "attention_02").DialogAt(600).Shaded()
            .Tap("stats_btn", finger: (30, 10));
        Say("tuto_p4_5", "attention_01").When<StatisticsWindowView>().TapToGoOn().Shaded().Show("factories_income");
        Say("tuto_p4_6", "attention_01").TapToGoOn().DialogAt(-700, anchor: 1).Shaded()
            .Show("factories_list");
    }
}
