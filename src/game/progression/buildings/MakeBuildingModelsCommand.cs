/*
 * Fills the GameFlowModel with a BuildingModel for each of four mines, whose tutorial level
 * condition comes from the TierHardlockModel.
 */
using Contexts.Commands;
using Contexts.Injection;
using Shaftwell.Production;

namespace Shaftwell.Progression;

/// <summary>Enters the buildings that are bought once.</summary>
public sealed class MakeBuildingModelsCommand : Command
{
    /// <summary>
    /// The order matters: GameFlowModel keeps new groups in order of insertion, and GetBuildings
    /// lists them so.
    /// </summary>
    private static readonly UpgradeGroups[] Mines =
        [UpgradeGroups.MiniMine, UpgradeGroups.DiamondMine, UpgradeGroups.RubyMine, UpgradeGroups.EmeraldMine];

    [Inject]
    public GameFlowModel GameFlowModel { get; set; } = null!;

    [Inject]
    public TierHardlockModel TierHardlockModel { get; set; } = null!;

    public override void Execute()
    {
        foreach (var mine in Mines)
        {
            GameFlowModel.AddBuilding(new BuildingModel
            {
                Group = mine,
                TutorialLevelCondition = TierHardlockModel.GetNextTierRank(mine, 0),
            });
        }
    }
}
