using Shaftwell.Scene;

namespace Shaftwell.Vehicles;

/// <summary>Sends the vehicles along the path of the quarry's present group of layers.</summary>
public sealed class VehicleRouteService : View
{
    public required VehicleService Vehicles { get; init; }

    protected override void Wake()
    {
        if (LevelBinder.Find() is { } levelBinder)
        {
            Follow(levelBinder.LevelChanged, _ => Vehicles.SetNewRoute(levelBinder.CurrentLevelGroup));
        }
    }
}
