using Shaftwell.Core;

namespace Shaftwell.Lessons;

public sealed class GachaTutorialScript : ScriptToCome
{
    public override string TutorialId => ShaftwellTutorials.Gacha;
}
