using Shaftwell.Core;

namespace Shaftwell.Lessons;

public sealed class DiamondMineUnlockTutorialScript : ScriptToCome
{
    public override string TutorialId => ShaftwellTutorials.DiamondMineUnlocked;
}
