using Shaftwell.Cameras;
using Shaftwell.Production;

namespace Shaftwell.Lessons;

// The good news that a mine can be bought, with a look at it. They differ in nothing but the mine and the words.

public abstract class MineUnlockTutorialScript(UpgradeGroups mine, string padlock, string text, string pose)
    : MineTutorialScript(mine, ItemState.UNLOCKED)
{
    /// <summary>The player can buy it now, and so goes on seeing it. After the other lessons about mines the view goes back.</summary>
    public override void Complete() => CameraLoan.I?.StayIfNeeded();

    protected override void TellOfMine() => Say(text, pose).TapToGoOn().Look(padlock, speed: 80);
}

public sealed class MiniMineUnlockTutorialScript()
    : MineUnlockTutorialScript(UpgradeGroups.MiniMine, "mini_mine_btn", "tuto_p4_3", "thumb_01");

public sealed class DiamondMineUnlockTutorialScript()
    : MineUnlockTutorialScript(UpgradeGroups.DiamondMine, "diamond_mine_btn", "tuto_p5_5", "thumb_02");

public sealed class RubyMineUnlockTutorialScript()
    : MineUnlockTutorialScript(UpgradeGroups.RubyMine, "ruby_mine_btn", "tuto_p8_4", "thumb_01");

public sealed class EmeraldMineUnlockTutorialScript()
    : MineUnlockTutorialScript(UpgradeGroups.EmeraldMine, "emerald_mine_btn", "tuto_p11_4", "thumb_01");
