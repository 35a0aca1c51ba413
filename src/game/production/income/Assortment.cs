using Contexts.Injection;

namespace Shaftwell.Production;

/// <summary>All that is for sale on the player's site.</summary>
public sealed class Assortment
{
    [Inject]
    public EnvironmentModel Units { get; set; } = null!;

    [Inject]
    public TiersModel Tiers { get; set; } = null!;

    [Inject]
    public TierHardlockModel Ranks { get; set; } = null!;

    [Inject]
    public GameFlowModel Mines { get; set; } = null!;

    /// <summary>The buildings that the player has.</summary>
    public IEnumerable<Building> Owned => Building.All.Where(Mines.IsOwned);

    /// <summary>What he can buy if he has the coins.</summary>
    public IEnumerable<UnitModel> Offers => Owned.SelectMany(OffersOf);

    /// <summary>Whether the player's rank allows the next tier of a building. All upgrades of this one come first.</summary>
    public bool AllowsNextTier(Building building) =>
        HasNextTier(building) && Ranks.TryGetNextTier(building.Group, Tiers.GetTierLevel(building.Group));

    /// <summary>The rank that the player lacks for the next tier of a building.</summary>
    public int? FindMissingRank(Building building) => HasNextTier(building) && !AllowsNextTier(building)
        ? Ranks.GetNextTierRank(building.Group, Tiers.GetTierLevel(building.Group))
        : null;

    public IEnumerable<UnitModel> OffersOf(Building building) => Units.SelectUnitModelsByGroup(building.Group)
        .Where(unit => !unit.IsMax && (building.IsWarehouse ? Fleet.HasVehicleFor(unit.Type, Units.GetLevel) : IsInTier(unit)));

    private bool HasNextTier(Building building) => Tiers.IsValid(building.Group) && !Tiers.IsMaxTier(building.Group);

    private bool IsInTier(UnitModel unit) =>
        !Tiers.IsValid(unit.Group) || unit.NextTier <= Tiers.GetTierLevel(unit.Group);
}
