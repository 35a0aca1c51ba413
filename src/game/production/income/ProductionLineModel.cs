namespace Shaftwell.Production;

/// <summary>
/// A production line seen as a chain: mine, ore vehicles, refinery, lorries, exchange. The narrowest link decides how
/// many products get through, and the exchange pays for them. It is as its units were when it was made.
/// </summary>
public class ProductionLineModel
{
    /// <summary>The greater it is, the less the other link counts beside the narrowest.</summary>
    private const double Sharpness = 8;

    /// <summary>The coins of each sale of leftovers.</summary>
    private readonly double leftovers;

    public ProductionLineModel(Line line, IAbilities units)
        : this(line, units, units.GetAbility(line.Refinery.OrePerProduct))
    {
    }

    protected ProductionLineModel(Line line, IAbilities units, double orePerProduct)
    {
        Line = line;
        MineOrePerMinute = units.GetAbility(line.Mine.Speed);
        OreTransport = Transport.Of(line.OreVehicles, units);
        RefineryOrePerMinute = units.GetAbility(line.Refinery.Speed);
        OrePerProduct = orePerProduct;
        ProductTransport = Transport.Of(line.Lorries, units);
        CoinsPerProduct = units.GetAbility(line.Rate);
        leftovers = units.GetAbility(line.Refinery.Leftovers);
    }

    public Line Line { get; }

    public double MineOrePerMinute { get; protected init; }

    /// <summary>From the mine to the refinery.</summary>
    public Transport OreTransport { get; }

    public double RefineryOrePerMinute { get; protected init; }

    public double OrePerProduct { get; }

    /// <summary>From the warehouse to the exchange.</summary>
    public Transport ProductTransport { get; }

    public double CoinsPerProduct { get; }

    public double ProductsPerMinute => Math.Min(MaxRefinedOrePerMin, ProductTransport.MostPerMinute);

    /// <summary>Coins per minute; nothing where there are no units to tell how wide the chain is.</summary>
    public double IncomePerMin => ProductsPerMinute * CoinsPerProduct is var income && double.IsNaN(income) ? 0 : income;

    /// <summary>The coins per minute that its refinery earns beside that, with leftovers.</summary>
    public double LeftoversPerMin => leftovers > 0 ? leftovers * Building.LeftoversChance / 100 * BatchesPerMinute : 0;

    /// <summary>
    /// The coins per minute as a sensible player judges them. He sees which links of the line are narrow, and that widening the second
    /// narrowest helps soon, even if the income does not move yet.
    /// </summary>
    public double JudgedIncomePerMin => CoinsPerProduct * Narrowest(
        Narrowest(JudgedOrePerMinute, RefineryOrePerMinute) / OrePerProduct,
        ProductTransport.VehiclesPerMinute);

    /// <summary>The building that lets the least through: its upgrades help most.</summary>
    public Building Bottleneck => new[] { Line.Refinery, Line.Mine, Line.Warehouse }.MinBy(MostOf)!;

    /// <summary>Whether more would be sold if lorries fetched more.</summary>
    public bool LacksLorries => ProductTransport.MostPerMinute < MaxRefinedOrePerMin;

    /// <summary>What the refinery gets from elsewhere.</summary>
    protected virtual double OtherOrePerMinute => 0;

    protected virtual double JudgedOrePerMinute => Narrowest(MineOrePerMinute, OreTransport.VehiclesPerMinute);

    /// <summary>The products that the refinery makes of that.</summary>
    private double MaxRefinedOrePerMin => Math.Min(DeliveredOrePerMinute, RefineryOrePerMinute) / OrePerProduct;

    /// <summary>What the refinery gets.</summary>
    private double DeliveredOrePerMinute => Math.Min(MineOrePerMinute, OreTransport.MostPerMinute) + OtherOrePerMinute;

    /// <summary>However small a load is, a refinery that waits for ore makes a batch of it.</summary>
    private double BatchesPerMinute
    {
        get
        {
            var most = 60 / Line.Refinery.BatchSeconds;
            return Math.Min(most, Math.Max(OreTransport.LoadsPerMinute, most * DeliveredOrePerMinute / RefineryOrePerMinute));
        }
    }

    /// <summary>The coins per minute that the line would earn if one of its buildings alone held it up.</summary>
    public double MostOf(Building building) => CoinsPerProduct *
        (building == Line.Mine ? (MineOrePerMinute + OtherOrePerMinute) / OrePerProduct
        : building == Line.Refinery ? RefineryOrePerMinute / OrePerProduct
        : Math.Min((OreTransport.MostPerMinute + OtherOrePerMinute) / OrePerProduct, ProductTransport.MostPerMinute));

    /// <summary>What a line earns. Two of them have ways of their own.</summary>
    public static ProductionLineModel Of(Line line, IAbilities units) =>
        line == Line.Gold ? new GoldLineModel(line, units)
        : line == Line.Diamond ? new DiamondLineModel(line, units)
        : new ProductionLineModel(line, units);

    /// <summary>Like the smaller of two links, but a little less if the other is nearly as narrow.</summary>
    internal static double Narrowest(double one, double other) =>
        Math.Pow(Math.Pow(one, -Sharpness) + Math.Pow(other, -Sharpness), -1 / Sharpness);
}
