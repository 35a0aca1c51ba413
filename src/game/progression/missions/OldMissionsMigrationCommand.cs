using Contexts.Commands;
using Shaftwell.Production;

namespace Shaftwell.Progression;

/// <summary>
/// Counts what players had bought before there was a mission for it, whether an update brought it or its record was
/// lost: they could not buy it a second time, and their rank would never end.
/// </summary>
public sealed class OldMissionsMigrationCommand(
    IPrestigeService prestigeService, EnvironmentModel environmentModel, TiersModel tiersModel)
    : Command
{
    /// <summary>Where a new game has nothing, the first level may be a present: a mine's first vehicle.</summary>
    private const int FirstLevel = 1;

    public override void Execute()
    {
        foreach (var mission in prestigeService.Missions)
        {
            mission.Validate(Math.Max(mission.Amount, CountPurchases(mission) + CountTiers(mission)), append: false);
        }
    }

    private int CountPurchases(Mission mission) => environmentModel.GetRegister(UnitModelVariations.Upgradable).Values
        .Where(mission.HasTarget)
        .Sum(unit => Math.Max(0, unit.Level - Math.Max(unit.InitialLevel, FirstLevel)));

    private int CountTiers(Mission mission) => mission.Kind.Name == "ValidateTiersMission"
        ? mission.Context.Buildings.Sum(building => Math.Max(TierOf(building) - 1, 0))
        : 0;

    private int TierOf(UpgradeGroups building) => Building.Of(building).IsWarehouse
        ? environmentModel.GetWarehouseTier(building)
        : tiersModel.GetTierLevel(building);
}
