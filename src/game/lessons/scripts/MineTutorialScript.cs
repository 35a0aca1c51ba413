using Shaftwell.Cameras;
using Shaftwell.Production;
using Shaftwell.Tutorial;

namespace Shaftwell.Lessons;

/// <summary>Speaks of a mine that the player does not have yet. Whoever has it needs no telling.</summary>
/// <param name="id">The lesson.</param>
/// <param name="mine">The mine.</param>
public abstract class MineTutorialScript(string id, UpgradeGroups mine) : TutorialScript
{
    [Inject] public GameFlowModel GameFlowModel { get; set; } = null!;

    public override string TutorialId => id;

    /// <summary>Whether the player can do something at the mine now, and so shall see it. Otherwise the view goes back.</summary>
    protected virtual bool StaysThere => false;

    public override void Complete()
    {
        if (StaysThere)
        {
            CameraPilot.I?.StayIfNeeded();
        }
    }

    protected sealed override void BuildDefaultTutorial()
    {
        if (GameFlowModel.GetBuilding(mine) is { Bought: false })
        {
            TellOfMine();
        }
    }

    protected abstract void TellOfMine();
}
