using Shaftwell.Core;

namespace Shaftwell.Lessons;

public sealed class MiniMineUnlockTutorialScript : ScriptToCome
{
    public override string TutorialId => ShaftwellTutorials.MiniMineUnlocked;
}
