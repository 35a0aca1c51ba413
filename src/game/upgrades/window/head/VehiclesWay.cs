using Shaftwell.Production;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>Leads over the vehicles of a warehouse, which grows with them by itself.</summary>
/// <param name="warehouse">The warehouse.</param>
/// <param name="slots">Its places for vehicles.</param>
/// <param name="units">Count those that it has.</param>
internal sealed class VehiclesWay(UpgradeGroups warehouse, List<WarehouseUpgradeSlot> slots, EnvironmentModel units) : TierWay
{
    public override int Tier => units.GetWarehouseTier(warehouse);

    public override int LastTier => Fleet.TierOf(slots.Count);

    /// <summary>The next tier takes vehicles and nothing else. With the last one reached, all that can be bought counts.</summary>
    public override float Progress => Tier < LastTier
        ? Fleet.ShareOfNextTier(units.CountVehicles(warehouse))
        : (float)slots.Sum(static slot => slot.SublevelCurrent) / slots.Sum(static slot => slot.SublevelMax);

    public override bool IsDone => false;

    public override RowState Missing => RowState.New;

    public override string Rest => Localization.GetTranslation(
        "upgrade_vehicles_to_tier", Tier + 1, Fleet.VehiclesOf(Tier + 1) - units.CountVehicles(warehouse));
}
