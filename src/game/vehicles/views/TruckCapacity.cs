using Shaftwell.Production;
using Shaftwell.Scene;

namespace Shaftwell.Vehicles;

/// <summary>Lets the capacity of a truck follow its unit.</summary>
public sealed class TruckCapacity(TruckBase truck) : View
{
    [Inject] public EnvironmentModel EnvironmentModel { get; set; } = null!;

    /// <summary>The units whose abilities are the capacity of the first vehicle, the second, and so on.</summary>
    public required IReadOnlyList<UpgradeTypes> CapacityUpgrades { get; init; }

    private UnitModel Unit => EnvironmentModel.GetUnitModel(CapacityUpgrades[truck.VehicleIndex])!;

    /// <summary>
    /// How much a vehicle carries among all loads that its fleet can ever have: 0 for the smallest one, 1 for the largest. So each purchase makes
    /// it larger, and whatever carries more is larger, too.
    /// </summary>
    /// <param name="size">What lets it carry more.</param>
    /// <param name="fleet">The same for each of its fleet.</param>
    public static float BulkOf(UnitModel size, IEnumerable<UnitModel> fleet)
    {
        var loads = fleet.SelectMany(static unit => unit.States.Skip(1)).ToList();

        // The first ones are small, and have to be seen all the same.
        return Stature.Share(loads.Count(load => load.Ability < size.State.Ability), loads.Count - 1);
    }

    protected override void Wake()
    {
        if (truck.VehicleIndex < CapacityUpgrades.Count)
        {
            truck.Carriage.Size = CapacityUpgrades[truck.VehicleIndex];
            Follow(EnvironmentModel.Update, _ => RecalculateCapacity());
            RecalculateCapacity();
        }
    }

    /// <summary>Takes over what the truck can carry now.</summary>
    private void RecalculateCapacity()
    {
        var bulk = BulkOf(Unit, CapacityUpgrades.Distinct().Select(type => EnvironmentModel.GetUnitModel(type)!));
        truck.Cargo.Capacity = Math.Truncate(Unit.Ability);
        truck.Carriage.Bulk = truck.Cargo.Bulk = bulk;
    }
}
