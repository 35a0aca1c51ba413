using Shaftwell.Production;
using Shaftwell.Scene;
using Shaftwell.Vehicles;

namespace Shaftwell.Site;

/// <summary>What drives for a line: its ore goes to the refinery, and what that makes to the exchange.</summary>
internal sealed class LineTraffic : SceneObject
{
    /// <summary>The height over an unload bay at which the coins rise.</summary>
    private const float OverBay = 5;

    public LineTraffic(OreMine mine, RefineryStats refinery, ExchangeStats exchange)
        : base("Traffic")
    {
        Ore = new HaulageLine(refinery.Line.OreVehicles, mine, refinery);
        Products = new HaulageLine(refinery.Line.Lorries, refinery, exchange);
        exchange.Bays[refinery.Line.Goods] = SiteMap.Ground(SiteLine.Of(refinery.Line).Bay!.Spot, OverBay);
        Add(Ore);
        Add(Products);
        Add(new FirstLoads(refinery, Ore, Products));
        Add(new HeadStart(refinery, Ore, Products));
    }

    public HaulageLine Ore { get; }

    public HaulageLine Products { get; }
}
