using Shaftwell.Production;
using Shaftwell.Site;
using Shaftwell.Ui;

namespace Shaftwell.Lessons;

// The guide tells of a mine far away, flies there and shows by herself what it needs. They differ in nothing but the mine
// and the words.

public abstract class MineFoundTutorialScript<TWindow>(
    UpgradeGroups mine, string padlock, string texts, string opening) : MineTutorialScript(mine, ItemState.LOCKED)
    where TWindow : BaseWindow
{
    private const double SecondsToLook = 3;

    protected override void TellOfMine()
    {
        Say(texts + "_1", "thumb_02").TapToGoOn();
        Say(texts + "_2", "attention_02").Named(opening).Look(padlock, speed: 80)
            .For(SecondsToLook).ThenOpen<TWindow>();
        Say(texts + "_3", "attention_02").When<TWindow>().Show("mine_picture").Show("mine_conditions")
            .Tap("close_btn", finger: (20, -20));
    }
}

public sealed class RubyMineTutorialScript() : MineFoundTutorialScript<RubyMineUnlockerView>(
    UpgradeGroups.RubyMine, "ruby_mine_btn", "tuto_p8", "TutorialStep_OpenRubyWindow");

public sealed class EmeraldMineTutorialScript() : MineFoundTutorialScript<EmeraldMineUnlockerView>(
    UpgradeGroups.EmeraldMine, "emerald_mine_btn", "tuto_p11", "TutorialStep_OpenEmeraldWindow");
