namespace Shaftwell.Production;

/// <summary>A line whose refinery takes ore at a speed of its own, as for rubies and emeralds.</summary>
public class RefineryLineModel(Line line) : ProductionLineModel(line)
{
    public double RefineryOrePerMinute { get; private set; }

    public double OrePerProduct { get; private set; }

    protected override double ProductsPerMinute => Narrowest(
        OrePerMinute / OrePerProduct,
        ProductTransport.PlacesPerMinute,
        ProductTransport.VehiclesPerMinute);

    /// <summary>What the refinery gets to work on.</summary>
    protected virtual double OrePerMinute => Narrowest(
        MineOrePerMinute,
        OreTransport.PlacesPerMinute,
        OreTransport.VehiclesPerMinute,
        RefineryOrePerMinute);

    public override void Read(EnvironmentModel units)
    {
        base.Read(units);
        RefineryOrePerMinute = units.GetAbility(Line.Refinery.Speed);
        OrePerProduct = units.GetAbility(Line.Refinery.OrePerProduct);
    }
}
