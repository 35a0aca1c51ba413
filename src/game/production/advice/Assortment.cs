namespace Shaftwell.Production;

/// <summary>All that is for sale on the player's site.</summary>
public sealed class Assortment(EnvironmentModel units, TiersModel tiers, TierHardlockModel ranks, GameFlowModel mines)
{
    /// <summary>The buildings that the player has.</summary>
    public IEnumerable<Building> Owned => Building.All.Where(mines.IsOwned);

    /// <summary>What he can buy if he has the coins.</summary>
    public IEnumerable<UnitModel> Offers => Owned.SelectMany(OffersOf);

    /// <summary>Whether the player's rank allows the next tier of a building. All upgrades of this one come first.</summary>
    public bool AllowsNextTier(Building building) =>
        HasNextTier(building) && ranks.TryGetNextTier(building.Group, tiers.GetTierLevel(building.Group));

    /// <summary>Whether the next tier of a building is all that is left to buy there, and the player's rank allows it.</summary>
    public bool SellsNextTier(Building building) => AllowsNextTier(building) && !OffersOf(building).Any();

    /// <summary>The rank that the player lacks for the next tier of a building.</summary>
    public int? FindMissingRank(Building building) => HasNextTier(building) && !AllowsNextTier(building)
        ? ranks.GetNextTierRank(building.Group, tiers.GetTierLevel(building.Group))
        : null;

    public IEnumerable<UnitModel> OffersOf(Building building) => units.SelectUnitModelsByGroup(building.Group)
        .Where(unit => !unit.IsMax && (building.IsWarehouse ? Fleet.HasVehicleFor(unit.Type, units.GetLevel) : IsInTier(unit)));

    private bool HasNextTier(Building building) => tiers.IsValid(building.Group) && !tiers.IsMaxTier(building.Group);

    private bool IsInTier(UnitModel unit) =>
        !tiers.IsValid(unit.Group) || unit.NextTier <= tiers.GetTierLevel(unit.Group);
}
