using Shaftwell.Core;

namespace Shaftwell.Lessons;

public sealed class PrestigeUpgradeTutorialScript : ScriptToCome
{
    public override string TutorialId => ShaftwellTutorials.PrestigeUpgrade;
}
