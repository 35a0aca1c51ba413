using Shaftwell.Production;
using Shaftwell.Scene;

namespace Shaftwell.Vehicles;

/// <summary>Lets the capacity of a truck follow its unit.</summary>
public sealed class TruckCapacity(TruckBase truck) : View
{
    /// <summary>By what share of its first width it can grow before it touches a hopper or the next in a queue.</summary>
    private const float RoomToGrow = 0.25f;

    /// <summary>The same for the height of what lies on it.</summary>
    private const float RoomForHeap = 1.2f;

    [Inject] public EnvironmentModel EnvironmentModel { get; set; } = null!;

    /// <summary>The units whose abilities are the capacity of the first vehicle, the second, and so on.</summary>
    public required IReadOnlyList<UpgradeTypes> CapacityUpgrades { get; init; }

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
        var unit = EnvironmentModel.GetUnitModel(CapacityUpgrades[truck.VehicleIndex])!;
        var turns = Outfit.TurnsOf(unit);
        truck.Cargo.Capacity = Math.Truncate(unit.Ability);

        // It is small on the map, so that its first steps have to be larger than those of a building.
        truck.Carriage.Stature = 1 + (RoomToGrow * MathF.Sqrt(Stature.Share(turns)));
        truck.Cargo.Heap = Stature.Of(turns, RoomForHeap);
    }
}
