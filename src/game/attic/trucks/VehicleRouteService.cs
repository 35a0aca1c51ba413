using Shaftwell.Scene;
using Shaftwell.Vehicles;

namespace Shaftwell.Attic;

/// <summary>Gives vehicles another path for each group of a quarry's layers. The game has one road for all of them.</summary>
public sealed class VehicleRouteService : View
{
    public required VehicleService Vehicles { get; init; }

    public required LevelBinder LevelBinder { get; init; }

    /// <summary>One for each group of layers.</summary>
    public required IReadOnlyList<VehiclePath> PathList { get; init; }

    protected override void Wake() => Follow(LevelBinder.LevelChanged, _ => SetNewRoute(LevelBinder.CurrentLevelGroup));

    private void SetNewRoute(int index)
    {
        if (Vehicles.CurrentSelectedPath == PathList[index])
        {
            return;
        }

        Vehicles.CurrentSelectedPath = PathList[index];

        foreach (var vehicle in Vehicles.Vehicles)
        {
            MoveToRoute(vehicle, PathList[index]);
        }
    }

    /// <summary>The vehicle goes on along another path, as far from its beginning as it was.</summary>
    private static void MoveToRoute(VehicleView vehicle, VehiclePath path)
    {
        var time = vehicle.Distance / HaulRoad.UnitsPerSpeed;
        vehicle.Initialize(path);
        vehicle.GoToTimePosition(time);
    }
}
