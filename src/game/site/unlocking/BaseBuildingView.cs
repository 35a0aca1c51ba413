using Shaftwell.Core;
using Shaftwell.Production;
using Wicker.Models;

namespace Shaftwell.Site;

/// <summary>Stands in the scene for a building that is bought once, and knows when the player can have it.</summary>
/// <param name="group">The building.</param>
public abstract class BaseBuildingView(UpgradeGroups group) : StartedView
{
    [Inject] public GameFlowModel GameFlowModel { get; set; } = null!;
    [Inject] public EnvironmentModel EnvironmentModel { get; set; } = null!;
    [Inject] public IPlayerModel PlayerModel { get; set; } = null!;
    [Inject] public PrestigeSwitchedSignal PrestigeSwitchedSignal { get; set; } = null!;

    /// <summary>Is known from the start of the game on.</summary>
    protected BuildingModel Building { get; private set; } = null!;

    /// <summary>Whether he had it when he left. That is known long before the start of the game.</summary>
    protected bool WasBought => GameFlowModel.PeekBought().GetValueOrDefault(group);

    /// <summary>Whether the player is to see that he can buy it.</summary>
    protected bool IsOffered =>
        Building.State == ItemState.UNLOCKED && PlayerModel.Level >= Building.TutorialLevelCondition;

    protected override void InitHandler()
    {
        Building = GameFlowModel.GetBuilding(group)!;

        if (Building.Bought)
        {
            Restore();
            return;
        }

        Follow(EnvironmentModel.Update, LevelHandler);
        Follow(PrestigeSwitchedSignal, CheckConditions);
        CheckConditions();
    }

    /// <summary>Shows what was bought in an earlier game.</summary>
    protected abstract void Restore();

    /// <summary>Is called when the player may have come closer to the building, or further away from it.</summary>
    protected abstract void CheckConditions();

    private void LevelHandler(string change)
    {
        if (change is UnitModel.NewLevel or Model.Restored)
        {
            CheckConditions();
        }
    }
}
