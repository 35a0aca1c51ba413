using Shaftwell.Production;
using Shaftwell.Tutorial;

namespace Shaftwell.Lessons;

/// <summary>
/// Speaks of a mine that the player does not have yet. It may have waited for its turn, and says nothing if that is no longer true.
/// </summary>
/// <param name="mine">The mine.</param>
/// <param name="state">What it says of the mine.</param>
public abstract class MineTutorialScript(UpgradeGroups mine, ItemState state) : TutorialScript
{
    [Inject] public GameFlowModel GameFlowModel { get; set; } = null!;

    protected sealed override void BuildDefaultTutorial()
    {
        if (GameFlowModel.GetBuilding(mine)?.State == state)
        {
            TellOfMine();
        }
    }

    protected abstract void TellOfMine();
}
