using Shaftwell.Core;

namespace Shaftwell.Lessons;

public sealed class EmeraldMineTutorialScript : ScriptToCome
{
    public override string TutorialId => ShaftwellTutorials.EmeraldMine;
}
