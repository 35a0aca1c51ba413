using Shaftwell.Core;

namespace Shaftwell.Lessons;

public sealed class PrestigeTutorialScript : ScriptToCome
{
    public override string TutorialId => ShaftwellTutorials.Prestige;
}
