using Shaftwell.Core;

namespace Shaftwell.Lessons;

public sealed class EmeraldMineUnlockTutorialScript : ScriptToCome
{
    public override string TutorialId => ShaftwellTutorials.EmeraldMineUnlocked;
}
