using Shaftwell.Core;

namespace Shaftwell.Lessons;

public sealed class TransitionFinalTutorialScript : ScriptToCome
{
    public override string TutorialId => ShaftwellTutorials.RankUpOldPlayers;
}
