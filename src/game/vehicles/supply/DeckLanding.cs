using Shaftwell.Scene;

namespace Shaftwell.Vehicles;

/// <summary>
/// Lets a drone come down to the deck of a point that serves it. Its way stays in the air: only what one sees of it sinks.
/// </summary>
internal sealed class DeckLanding(SupplyTriggerBase point) : Component
{
    private TruckBase? drone;

    protected override void Wake() => point.ShareChanged.Add(share =>
    {
        // One that is sent elsewhere in the midst of it doesn't stay down.
        drone = point.Vehicle ?? drone;
        drone?.Carriage.Depth = Drone.SinkingAt(share, point.SupplyDuration) / TruckBase.VehicleScale;
    });
}
