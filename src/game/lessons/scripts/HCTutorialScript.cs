using Shaftwell.Core;

namespace Shaftwell.Lessons;

public sealed class HCTutorialScript : ScriptToCome
{
    public override string TutorialId => ShaftwellTutorials.Gems;
}
