using Shaftwell.Production;

namespace Shaftwell.Upgrades;

/// <summary>Leads over the vehicles of a warehouse, which grows with them by itself.</summary>
/// <param name="warehouse">The warehouse.</param>
/// <param name="slots">Its places for vehicles.</param>
/// <param name="units">Count those that it has.</param>
internal sealed class VehiclesWay(UpgradeGroups warehouse, List<WarehouseUpgradeSlot> slots, EnvironmentModel units) : TierWay
{
    public override int Tier => units.GetWarehouseTier(warehouse);

    public override int LastTier => Fleet.TierOf(slots.Count);

    public override bool IsDone => false;

    public override RowState Missing => RowState.New;

    /// <summary>The next tier takes vehicles and nothing else. With the last one reached, all that can be bought counts.</summary>
    protected override (int Taken, int All) Steps => Tier < LastTier
        ? (units.CountVehicles(warehouse), Fleet.VehiclesOf(Tier + 1))
        : (slots.Sum(static slot => slot.SublevelCurrent), slots.Sum(static slot => slot.SublevelMax));

    protected override string TextKey => "upgrade_vehicles_to_tier";
}
