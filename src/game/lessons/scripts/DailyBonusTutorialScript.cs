using Shaftwell.Core;

namespace Shaftwell.Lessons;

public sealed class DailyBonusTutorialScript : ScriptToCome
{
    public override string TutorialId => ShaftwellTutorials.DailyBonus;
}
