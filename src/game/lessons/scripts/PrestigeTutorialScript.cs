using Shaftwell.Core;
using Shaftwell.Progression;
using Shaftwell.Tutorial;

namespace Shaftwell.Lessons;

/// <summary>Leads to the next rank. Only those need it whose first lesson did not.</summary>
public sealed class PrestigeTutorialScript : TutorialScript
{
    public override string TutorialId => ShaftwellTutorials.Prestige;

    protected override void BuildDefaultTutorial()
    {
    }

    protected override void BuildTutorial_alt_2() =>
        Say("tuto_p0_12_b", "attention_03").Shaded().Tap("prestige_btn")
            .MayOpen<RankUpPopupView>().Then(FinalActions.UnblockAll);
}
