using Shaftwell.Returning;
using Shaftwell.Tutorial;
using Shaftwell.Ui;

namespace Shaftwell.Lessons;

/// <summary>The first guest lands, and what he brings is for nothing.</summary>
public sealed class VIPBonusTutorialScript : TutorialScript
{
    [Inject] public VIPBonusService VIPBonusService { get; set; } = null!;

    protected override void BuildDefaultTutorial()
    {
        if (VIPBonusService.Config is not { IsEnabled: true, RequiresTutorialStep: "" or null })
        {
            return;
        }

        Watch().Named("TutorialStep_WaitForHelicopterLanded").Look("vip_helipad", speed: 50)
            .Until(() => VIPBonusService.HelicopterOnHelipad);
        Say("tuto_p2_16").Named("TutorialStep_CloseWindow").TapToGoOn().ThenClose(WindowLayers.Window);
        Say("tuto_p2_17", "basic_02").Flagged().Shaded()
            .Tap("vip_helicopter", hole: 2.15f, finger: (30, -30), follows: false);
        Say("tuto_p2_18", pose: null).Shaded().When<VIPBonusPopUp>().Show("vip_gift").Sparing("vip_sheet", "vip_guest")
            .Tap("claim_reward_btn", finger: (100, -30), follows: false);
        Say("tuto_p2_19", "attention_01").Named("TutorialStep_CloseWindow").TapToGoOn().ThenClose(WindowLayers.Window);
    }
}
