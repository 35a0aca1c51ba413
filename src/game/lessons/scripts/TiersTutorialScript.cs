using Shaftwell.Core;

namespace Shaftwell.Lessons;

public sealed class TiersTutorialScript : ScriptToCome
{
    public override string TutorialId => ShaftwellTutorials.Tiers;
}
