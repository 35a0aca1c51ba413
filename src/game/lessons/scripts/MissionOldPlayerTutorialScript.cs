using Shaftwell.Core;

namespace Shaftwell.Lessons;

public sealed class MissionOldPlayerTutorialScript : ScriptToCome
{
    public override string TutorialId => ShaftwellTutorials.MissionsOldPlayers;
}
