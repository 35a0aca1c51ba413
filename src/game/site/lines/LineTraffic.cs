using Shaftwell.Production;
using Shaftwell.Scene;
using Shaftwell.Vehicles;

namespace Shaftwell.Site;

/// <summary>What drives for a line: its ore goes to the refinery, and what that makes to the exchange.</summary>
internal sealed class LineTraffic : SceneObject
{
    public LineTraffic(Haulage haulage, OreMine mine, RefineryStats refinery, ExchangeStats exchange)
        : base("Traffic")
    {
        // Roads are places of the world.
        Position = -SiteMap.Origin;
        Ore = new HaulageLine(haulage, mine, refinery);
        Products = new HaulageLine(new Haulage(refinery.Line.Lorries), refinery, exchange);
        Add(Ore);
        Add(Products);
        Add(new FirstLoads(refinery, Ore, Products));
        Add(new HeadStart(refinery, Ore, Products));
    }

    public HaulageLine Ore { get; }

    public HaulageLine Products { get; }
}
