using System.Numerics;
using Shaftwell.Scene;

namespace GameTests.Scene;

public class RouteTests
{
    /// <summary>The driving times that the income figures were worked out with.</summary>
    [Theory]
    [InlineData("gold dumper", 71.6, 5, 5)]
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
        var route = Routes.Named(name);
        Assert.Equal(length, route.Path.Length, length * 0.006);
        Assert.InRange(route.Seconds(route.Load, route.Unload), there * 0.85, there * 1.15);
        Assert.InRange(route.Seconds(route.Unload, route.Load), back * 0.85, back * 1.15);
    }

    [Fact]
    public void NoTwoRoutesMeetOnTheGround()
    {
        const float lorryWidth = 2.5f;
        var roads = Routes.All.Where(route => route.IsRoad).ToList();

        foreach (var road in roads)
        {
            foreach (var other in roads.Where(other => other != road))
            {
                var gap = road.Path.Points.Min(other.Path.DistanceTo);
                Assert.True(gap > lorryWidth * 1.5f, $"{road.Name} and {other.Name} come as close as {gap:0.0}.");
            }
        }
    }

    [Fact]
    public void PathsAreEvenAndClosed()
    {
        var path = Routes.GoldLorry.Path;
        var step = path.Length / path.Points.Count;
        Assert.Equal(Routes.GoldLorry.Corners[0], path.Points[0]);

        for (var i = 0; i < path.Points.Count; i++)
        {
            var gap = Vector2.Distance(path.Points[i], path.Points[(i + 1) % path.Points.Count]);
            Assert.Equal(step, gap, 0.05f);
        }

        Assert.True(Vector2.Distance(path.At(-3), path.At(path.Length - 3)) < 0.001f);
        Assert.Equal(1, path.Heading(40).Length(), 0.001f);
        Assert.True(Vector2.Dot(path.Heading(40), path.At(41) - path.At(40)) > 0.9f);
    }
}
