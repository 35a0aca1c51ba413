using Shaftwell.Scene;

namespace Shaftwell.Vehicles;

/// <summary>Tips the bed of a dumper to its left while it unloads, together with the ore that lies in it.</summary>
internal sealed class TippingBed(TruckBase vehicle) : Component, IUpdate
{
    private const float Tipped = 34;
    private const float DegreesPerSecond = 80;

    /// <summary>How far the ore slides towards the lower edge.</summary>
    private const float Slide = 0.55f;

    /// <summary>The lower edge over which it tips.</summary>
    private static readonly TippingEdge Edge = new(new Vector3(1.3f, 1.5f, 0));

    private SceneObject? bed;
    private Vector3 bedPlace;
    private float angle;

    public void Update()
    {
        if (vehicle.Model is not Dumper dumper)
        {
            return;
        }

        if (bed != dumper.Bed)
        {
            bed = dumper.Bed;
            bedPlace = bed.Position;
        }

        var step = DegreesPerSecond * Host.Current.Clock.Delta;
        angle = vehicle.IsUnloading ? Math.Min(angle + step, Tipped) : Math.Max(angle - step, 0);
        Edge.Tip(bed, bedPlace, -angle);
        Edge.Tip(vehicle.Cargo.Goods, Dumper.CargoPlace + (Slide * angle / Tipped * Vector3.UnitX), -angle);
    }
}
