using Engine;

namespace EngineTests;

public sealed class ClockTests
{
    [Theory]
    [InlineData("a window behind others", 20, 19.33, 1, 1)]
    [InlineData("a quick one", 3, 3, 0.1, 0.1)]
    [InlineData("single halts", 4.2, 0.87, 2, 0.1)]
    [InlineData("a night", 3600, 0.33, 3600, 3600)]
    public void GameGoesOnAsLongAsSomebodyMaySeeIt(string what, double seconds, double played, double oneFrame, double nextFrame)
    {
        using var host = new Host(new HostOptions { DataFolder = "" });

        for (var i = 0; host.Clock.RealTime < seconds - 0.001; i++)
        {
            host.StepRealTime(i % 2 == 0 ? oneFrame : nextFrame);
        }

        Assert.True(Math.Abs(host.Clock.Time - played) < 0.02, $"{what}: {host.Clock.Time} s");
        Assert.Equal(seconds, host.Clock.RealTime, 0.01);
    }
}
