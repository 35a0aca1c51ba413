using Shaftwell.Progression;
using Shaftwell.Tutorial;

namespace Shaftwell.Lessons;

/// <summary>Missions, for whoever played before there were any.</summary>
public sealed class MissionOldPlayerTutorialScript : TutorialScript
{
    [Inject] public IPrestigeService PrestigeService { get; set; } = null!;

    protected override void BuildDefaultTutorial()
    {
        // What was done while the lesson waited for its turn would stand in the place of the list.
        PrestigeService.TryClaimAll(showSfx: false);

        if (PrestigeService.IsAllMissionsFinished())
        {
            return;
        }

        Say("trans_tutor_1").TapToGoOn().Show("prestige_missions");
        Say("trans_tutor_2", "attention_02").TapToGoOn().Show("prestige_missions");
        Say("trans_tutor_3", "attention_01").Flipped().Shaded().Show("prestige_missions")
            .Tap("prestige_missions_button", finger: (50, -20));
        Say("trans_tutor_4", "thumb_01").Flipped().Shaded().When<MissionsPopupView>().Show("prestige_mission_popup_bg")
            .Tap("prestige_mission_popup_x", finger: (10, -20));
        Say("trans_tutor_9", "thumb_02").TapToGoOn().Show("prestige_missions");
    }
}
