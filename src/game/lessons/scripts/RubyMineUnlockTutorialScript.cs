using Shaftwell.Core;

namespace Shaftwell.Lessons;

public sealed class RubyMineUnlockTutorialScript : ScriptToCome
{
    public override string TutorialId => ShaftwellTutorials.RubyMineUnlocked;
}
