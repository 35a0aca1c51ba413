using Contexts.Views;
using Shaftwell.Scene;

namespace Shaftwell.Vehicles;

/// <summary>Sends the vehicles along the road of the quarry's present group of layers.</summary>
public sealed class VehicleRouteService : View
{
    private LevelBinder? levelBinder;

    public required IReadOnlyList<VehicleService> Services { get; init; }

    protected override void Wake()
    {
        levelBinder = LevelBinder.Find();
        Follow(levelBinder?.LevelChanged, _ => FollowLevel());
    }

    private void FollowLevel()
    {
        foreach (var service in Services)
        {
            service.SetNewRoute(levelBinder!.CurrentLevelGroup);
        }
    }
}
