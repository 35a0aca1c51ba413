using Shaftwell.Production;
using Shaftwell.Site;

namespace Shaftwell.Lessons;

/// <summary>Something glitters in the snow: a whole new line, and what it needs.</summary>
public sealed class DiamondMineTutorialScript()
    : MineTutorialScript(UpgradeGroups.DiamondMine, ItemState.LOCKED)
{
    protected override void TellOfMine()
    {
        Say("tuto_p5_1").TapToGoOn();
        Say("tuto_p5_2", "attention_02").Named("CameraToDiamondMineTutorialStep")
            .TapToGoOn().Look("diamond_mine_btn", speed: 50);
        Say("tuto_p5_3", "basic_01").Named("DiamondMineTutorialStep").Shaded().Tap("diamond_mine_btn", hole: 2);
        Say("tuto_p5_4", "attention_02").When<DiamondMineUnlockerView>().Show("mine_picture").Show("mine_conditions")
            .Tap("close_btn", follows: false);
    }
}
