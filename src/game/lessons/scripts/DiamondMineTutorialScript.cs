using Shaftwell.Core;

namespace Shaftwell.Lessons;

public sealed class DiamondMineTutorialScript : ScriptToCome
{
    public override string TutorialId => ShaftwellTutorials.DiamondMine;
}
