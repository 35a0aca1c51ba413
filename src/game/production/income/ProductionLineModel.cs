namespace Shaftwell.Production;

/// <summary>
/// A production line seen as a chain: mine, ore vehicles, refinery, lorries, exchange. The narrowest link decides how
/// many products get through, and the exchange pays for them.
/// </summary>
public class ProductionLineModel(Line line)
{
    /// <summary>The greater it is, the less the other link counts beside the narrowest.</summary>
    private const double Sharpness = 8;

    public Line Line { get; } = line;

    /// <summary>From the mine to the refinery.</summary>
    public Transport OreTransport { get; } = new FleetTransport(line.OreVehicles);

    /// <summary>From the warehouse to the exchange.</summary>
    public Transport ProductTransport { get; } = new FleetTransport(line.Lorries);

    public double MineOrePerMinute { get; protected set; }

    public double RefineryOrePerMinute { get; protected set; }

    public double OrePerProduct { get; private set; }

    public double CoinsPerProduct { get; private set; }

    /// <summary>Coins per minute; nothing as long as there are no units to tell how wide the chain is.</summary>
    public double IncomePerMin =>
        ProductsPerMinute * CoinsPerProduct is var income && double.IsNaN(income) ? 0 : income;

    /// <summary>The building that lets the least through: its upgrades help most.</summary>
    public Building Bottleneck =>
        LacksLorries ? Line.Warehouse
        : RefineryOrePerMinute <= DeliveredOrePerMinute ? Line.Refinery
        : MineOrePerMinute <= OreTransport.MostPerMinute ? Line.Mine
        : Line.Warehouse;

    /// <summary>Whether more would be sold if lorries fetched more.</summary>
    public bool LacksLorries => ProductTransport.MostPerMinute < MaxRefinedOrePerMin;

    public double ProductsPerMinute => Math.Min(MaxRefinedOrePerMin, ProductTransport.MostPerMinute);

    /// <summary>
    /// The products per minute as a sensible player judges them. He sees which links of the line are narrow, and that widening the second
    /// narrowest helps soon, even if the income does not move yet.
    /// </summary>
    public double JudgedPerMinute => Narrowest(
        Narrowest(JudgedOrePerMinute, RefineryOrePerMinute) / OrePerProduct,
        ProductTransport.VehiclesPerMinute);

    /// <summary>What the refinery gets.</summary>
    protected virtual double DeliveredOrePerMinute => Math.Min(MineOrePerMinute, OreTransport.MostPerMinute);

    protected virtual double JudgedOrePerMinute =>
        Narrowest(MineOrePerMinute, OreTransport.VehiclesPerMinute);

    /// <summary>The products that the refinery makes of that.</summary>
    private double MaxRefinedOrePerMin => Math.Min(DeliveredOrePerMinute, RefineryOrePerMinute) / OrePerProduct;

    /// <summary>What a line earns. Two of them have ways of their own.</summary>
    public static ProductionLineModel Of(Line line) =>
        line == Line.Gold ? new GoldLineModel(line)
        : line == Line.Diamond ? new DiamondLineModel(line)
        : new ProductionLineModel(line);

    /// <summary>Like the smaller of two links, but a little less if the other is nearly as narrow.</summary>
    internal static double Narrowest(double one, double other) =>
        Math.Pow(Math.Pow(one, -Sharpness) + Math.Pow(other, -Sharpness), -1 / Sharpness);

    /// <summary>Takes in all upgrades that the line depends on.</summary>
    public virtual void Read(IAbilities units)
    {
        MineOrePerMinute = units.GetAbility(Line.Mine.Speed);
        RefineryOrePerMinute = units.GetAbility(Line.Refinery.Speed);
        OrePerProduct = CountOrePerProduct(units);
        CoinsPerProduct = units.GetAbility(Line.Rate);
        OreTransport.Read(units);
        ProductTransport.Read(units);
    }

    protected virtual double CountOrePerProduct(IAbilities units) => units.GetAbility(Line.Refinery.OrePerProduct);
}
