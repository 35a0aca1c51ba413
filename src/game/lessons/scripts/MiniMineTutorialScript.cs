using Shaftwell.Production;
using Shaftwell.Site;

namespace Shaftwell.Lessons;

/// <summary>Leads to a first mine that is closed, and to what opens it.</summary>
public sealed class MiniMineTutorialScript()
    : MineTutorialScript(UpgradeGroups.MiniMine, ItemState.LOCKED)
{
    protected override void TellOfMine()
    {
        Say("tuto_p4_1", "attention_02").Shaded().Look("mini_mine_btn", speed: 50)
            .Tap("mini_mine_btn", hole: 2, finger: (20, -20), turns: false);
        Say("tuto_p4_2", "basic_02").Flagged().When<UndergroundMineUnlockerView>().Show("mine_picture").Show("mine_conditions")
            .Tap("close_btn", finger: (20, -20));
    }
}
