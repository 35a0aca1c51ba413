namespace Shaftwell.Production;

/// <summary>The gold line, whose refinery also gets the ore of the mini mine.</summary>
public sealed class GoldLineModel(Line line) : RefineryLineModel(line)
{
    public MiniMineLineModel MiniMineProductionLine { get; } = new();

    /// <summary>The building that lets the least through: its upgrades help most.</summary>
    public Building Bottleneck
    {
        get
        {
            var vehicles = Math.Min(OreTransport.VehiclesPerMinute, ProductTransport.VehiclesPerMinute * OrePerProduct);

            return vehicles < Math.Min(MineOrePerMinute, RefineryOrePerMinute) ? Line.Warehouse
                : MineOrePerMinute < RefineryOrePerMinute ? Line.Mine
                : Line.Refinery;
        }
    }

    // The figure counts the trips of one average dumper, however many there are.
    protected override double OrePerMinute => Narrowest(
        MiniMineProductionLine.OrePerMinute + Narrowest(
            MineOrePerMinute,
            OreTransport.VehiclesPerMinute,
            OreTransport.OneVehiclePerMinute),
        RefineryOrePerMinute);
}
