using System.Numerics;
using Engine.Scene;
using Shaftwell.Scene;

namespace Shaftwell.Vehicles;

/// <summary>
/// Lets a drone come down to the deck of a point that serves it. Its way stays in the air: only what one sees of it sinks.
/// </summary>
internal sealed class DeckLanding(SupplyTriggerBase point) : Component
{
    private const float Depth = 5.2f / Haulage.VehicleScale;

    /// <summary>A shorter stop leaves no time to come down all the way.</summary>
    private const float SecondsToLand = 1;

    protected override void Wake() => point.ShareChanged.Add(share =>
    {
        if (point.Vehicle is VehicleView drone)
        {
            var down = Smooth.Between(share, 0, 0.28f) - Smooth.Between(share, 0.74f, 1);
            var depth = Depth * Math.Min(1, point.SupplyDuration / SecondsToLand);
            drone.Carriage.Position = new Vector3(0, -depth * down, 0);
        }
    });
}
