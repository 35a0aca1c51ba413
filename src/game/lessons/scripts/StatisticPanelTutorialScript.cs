using Shaftwell.Core;

namespace Shaftwell.Lessons;

public sealed class StatisticPanelTutorialScript : ScriptToCome
{
    public override string TutorialId => ShaftwellTutorials.StatisticPanel;
}
