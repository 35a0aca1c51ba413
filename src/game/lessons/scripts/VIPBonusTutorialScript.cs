using Shaftwell.Core;

namespace Shaftwell.Lessons;

public sealed class VIPBonusTutorialScript : ScriptToCome
{
    public override string TutorialId => ShaftwellTutorials.VipBonus;
}
