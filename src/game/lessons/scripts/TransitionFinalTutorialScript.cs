using Shaftwell.Progression;
using Shaftwell.Tutorial;

namespace Shaftwell.Lessons;

/// <summary>The next rank, for whoever has earned it without having been told of ranks.</summary>
public sealed class TransitionFinalTutorialScript : TutorialScript
{
    [Inject] public IPrestigeService PrestigeService { get; set; } = null!;

    private bool IsRankDue => PrestigeService.CalculateUnclaimedMissionsCount() == 0;

    protected override void BuildDefaultTutorial()
    {
        // Another rank may have come while the lesson waited for its turn.
        if (IsRankDue)
        {
            // If it comes while she speaks, or just before, the button is gone.
            Say("trans_tutor_10", "thumb_02").Flipped().Shaded().Show("prestige_missions")
                .Tap("rank_up_button", finger: (50, -20)).MayOpen<RankUpPopupView>().Until(() => !IsRankDue);
        }
    }
}
