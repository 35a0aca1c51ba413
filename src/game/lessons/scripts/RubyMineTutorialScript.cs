using Shaftwell.Core;

namespace Shaftwell.Lessons;

public sealed class RubyMineTutorialScript : ScriptToCome
{
    public override string TutorialId => ShaftwellTutorials.RubyMine;
}
