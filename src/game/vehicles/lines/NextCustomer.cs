using Shaftwell.Core;
using Shaftwell.Production;
using Shaftwell.Scene;

namespace Shaftwell.Vehicles;

/// <summary>
/// Lets the next vehicle come to a stop in a moment. Whoever has bought faster service sees it at once, and not when a vehicle happens to come by.
/// </summary>
/// <param name="stop">Where it comes to.</param>
/// <param name="distance">How far along the road that is.</param>
/// <param name="before">The other stop of the road.</param>
/// <param name="fleet">All that drive there.</param>
public sealed class NextCustomer(SupplyTriggerBase stop, float distance, SupplyTriggerBase before, VehicleService fleet) : View
{
    [Inject] public MainTutorial MainTutorial { get; set; } = null!;

    /// <summary>Where the player sees it served.</summary>
    public Vector3 Place => stop.SceneObject.WorldPosition;

    /// <summary>Whether a unit makes the service faster.</summary>
    public bool IsServedBy(UnitModel unit) => stop.DurationType == unit.Type;

    /// <summary>Fills up a vehicle that carries more from now on, wherever it is, if there is anything for it: so it shows how much that is.</summary>
    public void FillUp(UnitModel size)
    {
        if (stop.IsForLoading && MainTutorial.IsOver
            && fleet.Vehicles.FirstOrDefault(vehicle => vehicle.Carriage.Size == size.Type) is { } grown
            && grown != stop.Vehicle && grown != before.Vehicle)
        {
            grown.FillUp(stop.SaveableStats.RequestResources(grown.FreeCapacity, stop.ResourceType));
        }
    }

    /// <summary>Lets it come, unless one is there already.</summary>
    /// <returns>The vehicle that is about to be served; none if there is nothing to load or to unload.</returns>
    public IImproved? Call()
    {
        if (!MainTutorial.IsOver)
        {
            return null;
        }

        if (stop.Vehicle is { } present)
        {
            stop.UnloadAnew();
            return stop.LacksGoods ? null : present.SceneObject.Get<IImproved>();
        }

        var next = fleet.Vehicles.MinBy(vehicle => vehicle.WayTo(distance));

        if (next == null)
        {
            return null;
        }

        // It may stand at the other stop, or have to go there first.
        var isDoneThere = before.Vehicle != next && next.IsUploaded != stop.IsForLoading;

        if ((!isDoneThere && !before.ServeAtOnce(next)) || !stop.HasWorkFor(next))
        {
            return null;
        }

        next.RushTo(distance);
        return next.SceneObject.Get<IImproved>();
    }
}
