using System.Numerics;
using Engine.Motion;
using Shaftwell.Production;
using Shaftwell.Scene;

namespace GameTests.Scene;

public class HaulRoadTests
{
    /// <summary>Vehicles drive at the speed that was bought, while the income counts seconds.</summary>
    [Fact]
    public void VehiclesTakeAsLongAsTheIncomeAssumes()
    {
        foreach (var fleet in Fleet.All.Where(static fleet => UnitKind.Find(fleet.Speed) != null))
        {
            var road = SiteLine.RoadOf(fleet);
            Assert.True(road.SpeedFor(fleet.TravelSeconds) / fleet.FirstSpeed is > 0.9 and < 1.1, road.Name);
        }
    }

    [Fact]
    public void NewVehiclesBeginWhereNoneUnloadsOrWaitsForItsLoad()
    {
        const float vehicleLength = 5.9f;

        // Trolleys are shorter, and their rails turn sharply there.
        foreach (var road in HaulRoads.All.Where(road => road.Roadway != Roadway.Rails))
        {
            Assert.True(Vector3.Distance(road.WorldTrack.PositionAt(road.Begin), road.UnloadPoint) > vehicleLength, road.Name);
            Assert.True((road.Load - road.Begin + road.Length) % road.Length > 4 * vehicleLength, road.Name);
        }
    }

    [Fact]
    public void LorriesUnloadOntoTheBayOfTheirLine()
    {
        const float reach = 6;

        foreach (var line in SiteLine.All.Where(static line => line.Bay != null))
        {
            var road = line.Roads[^1];
            var bay = SiteMap.Ground(line.Bay!.Spot);
            var left = Vector3.Transform(Vector3.UnitX, Looking.Along(road.WorldTrack.DirectionAt(road.Unload)));
            var side = road.UnloadPoint + (road.UnloadsLeft ? left : -left);
            Assert.True(Vector3.Distance(side, bay) < Math.Min(reach, Vector3.Distance(road.UnloadPoint, bay)), road.Name);
        }
    }

    [Fact]
    public void NoTwoRoutesMeetOnTheGround()
    {
        const float lorryWidth = 2.5f;
        var roads = HaulRoads.All.Where(road => road.HasKerbs).ToList();

        foreach (var road in roads)
        {
            foreach (var other in roads.Where(other => other != road))
            {
                var gap = road.Points.Min(other.DistanceTo);
                Assert.True(gap > lorryWidth * 1.5f, $"{road.Name} and {other.Name} come as close as {gap:0.0}.");
            }
        }
    }

    [Fact]
    public void VehiclesFindTheirWayInTheWorld()
    {
        var start = HaulRoads.MineTrolley.WorldTrack.PositionAt(0);
        Assert.True(Vector3.Distance(new Vector3(-8.5f, 3.86f, -58), start) < 0.01f);
    }
}
