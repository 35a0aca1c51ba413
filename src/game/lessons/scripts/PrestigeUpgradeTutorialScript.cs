using Shaftwell.Boosters;
using Shaftwell.Tutorial;

namespace Shaftwell.Lessons;

/// <summary>From now on ranks bring boosters, too.</summary>
public sealed class PrestigeUpgradeTutorialScript : TutorialScript
{
    protected override void BuildDefaultTutorial()
    {
        Say("tuto_p7_1").TapToGoOn().DialogAt(360);
        Say("tuto_p7_2", "basic_02").DialogAt(360).Shaded().Tap("vip_bonus_btn", follows: false);
        Say("tuto_p7_3", "attention_01").When<PrestigeBoosterWindow>().TapToGoOn();
        Say("tuto_p7_4", "attention_02").TapToGoOn();
        Say("tuto_p7_5", "thumb_01").TapToGoOn();
    }
}
