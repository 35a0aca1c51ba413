using Shaftwell.Scene;

namespace Shaftwell.Vehicles;

/// <summary>
/// Tips the bed or the tub of whoever unloads ore at a point, over the edge at which it falls out, and back before the vehicle drives on.
/// </summary>
internal sealed class Tipping(SupplyTriggerBase point) : View
{
    private const float TippedBed = -34;
    private const float TippedTub = 49;

    /// <summary>How far the ore slides towards the lower edge of a bed.</summary>
    private const float Slide = 0.55f;

    // The edges, seen from the vehicle.
    private static readonly Vector3 EdgeOfBed = new(1.3f, 1.5f, 0);
    private static readonly Vector3 EdgeOfTub = new(-0.8f, 0.75f, 0);

    private TruckBase? vehicle;

    protected override void Wake()
    {
        if (point.SupplyAction == SupplyAction.Unload)
        {
            Follow(point.ShareChanged, Show);
        }
    }

    private void Show(float share)
    {
        // One that is sent elsewhere in the midst of it doesn't stay tipped.
        vehicle = point.Vehicle ?? vehicle;
        var lift = Smooth.Between(share, 0, 0.2f) - Smooth.Between(share, 0.8f, 1);

        switch (vehicle?.Model)
        {
            case Dumper dumper:
                Tip(dumper.Bed, Dumper.Hold.BedPlace, EdgeOfBed, lift * TippedBed);
                Tip(vehicle.Cargo.Goods, vehicle.Cargo.Place + (lift * Slide * Vector3.UnitX), EdgeOfBed, lift * TippedBed);
                break;
            case MineCart tub:
                Tip(tub, Vector3.Zero, EdgeOfTub, lift * TippedTub);
                Tip(vehicle.Cargo.Goods, vehicle.Cargo.Place, EdgeOfTub, lift * TippedTub);
                break;
        }
    }

    /// <param name="part">What is tipped.</param>
    /// <param name="place">Where it is while it lies level.</param>
    /// <param name="edge">What it turns about.</param>
    /// <param name="degrees">How far; less than nothing is to the other side.</param>
    private static void Tip(SceneObject part, Vector3 place, Vector3 edge, float degrees)
    {
        part.Roll = degrees;
        part.Position = edge + Vector3.Transform(place - edge, part.Rotation);
    }
}
