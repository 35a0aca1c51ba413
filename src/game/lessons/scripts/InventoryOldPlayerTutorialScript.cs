using Shaftwell.Core;

namespace Shaftwell.Lessons;

public sealed class InventoryOldPlayerTutorialScript : ScriptToCome
{
    public override string TutorialId => ShaftwellTutorials.InventoryOldPlayers;
}
