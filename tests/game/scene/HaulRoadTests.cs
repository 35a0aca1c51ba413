using System.Numerics;
using Shaftwell.Scene;

namespace GameTests.Scene;

public class HaulRoadTests
{
    /// <summary>The driving times that the income figures were worked out with.</summary>
    [Theory]
    [InlineData("gold dumper", 71.6, 4, 6)]
    [InlineData("gold lorry", 119.3, 10, 10)]
    [InlineData("mine trolley", 233.1, 23, 42)]
    [InlineData("diamond dumper", 79.5, 5, 5)]
    [InlineData("diamond lorry", 161.3, 10, 15)]
    [InlineData("ruby drone", 187.1, 14, 37)]
    [InlineData("ruby lorry", 315.8, 28, 24)]
    [InlineData("emerald tanker", 188.8, 8, 40)]
    [InlineData("emerald lorry", 305.5, 28, 24)]
    public void VehiclesTakeAsLongAsTheIncomeAssumes(string name, double length, double there, double back)
    {
        var road = HaulRoads.All.Single(road => road.Name == name);
        Assert.Equal(length, road.Length, length * 0.006);
        Assert.InRange(road.Seconds(road.Load, road.Unload), there * 0.85, there * 1.15);
        Assert.InRange(road.Seconds(road.Unload, road.Load), back * 0.85, back * 1.15);
    }

    [Fact]
    public void NewVehiclesBeginWhereNoneUnloadsOrWaitsForItsLoad()
    {
        const float vehicleLength = 5.9f;

        // Trolleys are shorter, and their rails turn sharply there.
        foreach (var road in HaulRoads.All.Where(road => road.Roadway != Roadway.Rails))
        {
            Assert.True(Vector3.Distance(road.WorldPoint(road.Begin), road.UnloadPoint) > vehicleLength, road.Name);
            Assert.True(road.Seconds(road.Begin, road.Load) > road.Seconds(0, 4 * vehicleLength), road.Name);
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
        var road = HaulRoads.MineTrolley;
        var unload = road.WorldTrack.PositionAt(road.Unload);
        Assert.True(Vector3.Distance(unload, road.UnloadPoint) < 0.01f);
        Assert.True(Vector3.Distance(new Vector3(-32, 3.86f, -29.5f), road.WorldTrack.PositionAt(0)) < 0.01f);
    }
}
