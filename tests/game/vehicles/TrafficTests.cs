using Shaftwell.Vehicles;

namespace GameTests.Vehicles;

public sealed class TrafficTests
{
    [Fact]
    public void FiveDumpersAndFiveLorriesKeepGoingAndAreAllServed()
    {
        using var site = new Site(dumpers: 5, lorries: 5);
        var refinery = new Store();
        var ore = site.Open(Haulage.GoldOre, new Store(), refinery);
        var bars = site.Open(Haulage.GoldBars, refinery, new Store());
        site.Run(20);
        List<DriversLog> logs =
            [.. ore.Spawner.Vehicles.Concat(bars.Spawner.Vehicles).Select(vehicle => new DriversLog(vehicle))];
        Assert.Equal(10, logs.Count);

        for (var second = 0; second < 600; second++)
        {
            site.Run(1);
            logs.ForEach(log => log.Write());
        }

        Assert.All(logs, log => Assert.InRange(log.LongestStand, 1, 15));
        Assert.All(logs, log => Assert.InRange(log.Trips, 20, 30));
        Assert.DoesNotContain(site.Errors, error => error.Contains("failed to"));
    }

    private sealed class DriversLog(IVehicleView vehicle)
    {
        private bool wasLoaded = vehicle.IsLoadedFlag;
        private int stand;

        public int Trips { get; private set; }

        public int LongestStand { get; private set; }

        public void Write()
        {
            stand = ((VehicleView)vehicle).IsDriving ? 0 : stand + 1;
            LongestStand = Math.Max(LongestStand, stand);
            Trips += wasLoaded && !vehicle.IsLoadedFlag ? 1 : 0;
            wasLoaded = vehicle.IsLoadedFlag;
        }
    }
}
