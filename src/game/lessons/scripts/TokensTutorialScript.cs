using Shaftwell.Core;

namespace Shaftwell.Lessons;

public sealed class TokensTutorialScript : ScriptToCome
{
    public override string TutorialId => ShaftwellTutorials.Tokens;
}
