using Contexts.Commands;
using Contexts.Injection;

namespace Shaftwell.Production;

/// <summary>Enters the buildings that are bought once.</summary>
public sealed class MakeBuildingModelsCommand : Command
{
    [Inject]
    public GameFlowModel GameFlowModel { get; set; } = null!;

    [Inject]
    public TierHardlockModel TierHardlockModel { get; set; } = null!;

    public override void Execute()
    {
        foreach (var building in Building.All.Where(building => building.IsBoughtOnce))
        {
            GameFlowModel.AddBuilding(new BuildingModel
            {
                Group = building.Group,
                VehicleTypes = building == Line.Gold.MiniMine
                    ? [UpgradeTypes.MiniMineTrolleyAmount]
                    : [.. building.Line!.Warehouse.Fleets.Select(fleet => fleet.Amount)],
                TutorialLevelCondition = TierHardlockModel.GetNextTierRank(building.Group, 0),
            });
        }
    }
}
