using Shaftwell.Core;

namespace Shaftwell.Lessons;

public sealed class MiniMineTutorialScript : ScriptToCome
{
    public override string TutorialId => ShaftwellTutorials.MiniMine;
}
