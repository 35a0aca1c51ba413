using Shaftwell.Scene;

namespace Shaftwell.Vehicles;

/// <summary>Tips the tub that is held at the high hopper over its right edge, and back when the ore has slid out.</summary>
internal sealed class TippingTub(SupplyTriggerBase hopper) : View
{
    private const float Tipped = 49;

    /// <summary>The edge over which it tips.</summary>
    private static readonly TippingEdge Edge = new(new Vector3(-0.8f, 0.75f, 0));

    protected override void Wake() => Follow(hopper.ShareChanged, Tip);

    private void Tip(float share)
    {
        if (hopper.Vehicle is not { Model: { } tub } vehicle)
        {
            return;
        }

        var angle = Tipped * (Smooth.Between(share, 0.1f, 0.35f) - Smooth.Between(share, 0.7f, 0.95f));
        Edge.Tip(tub, Vector3.Zero, angle);
        Edge.Tip(vehicle.Cargo.Goods, MineCart.CargoPlace, angle);
    }
}
