using Shaftwell.Returning;

namespace GameTests.Returning;

public sealed class OfflineTests : RestartTests
{
    [Fact]
    public void ComputerThatFellAsleepWasAway()
    {
        using var run = new GameRun();
        run.Start();
        var returns = 0;
        run.Get<OfflineService>().BackFromOfflineUpdate.Add(() => returns++);
        run.Host.Step(299);
        Assert.Equal(0, returns);

        run.Host.Step(7200);
        run.Play(1);
        Assert.Equal((1, 7200), (returns, run.Get<OfflineService>().OfflineSeconds));
    }

    [Fact]
    public void AbsenceCountsOnceThoughTheGameIsKilledAfterIt()
    {
        // Nobody says goodbye to any of them. The first one plays for half an hour.
        Assert.Equal(0, Play(0, 1800));
        Assert.Equal(1800, Play(1, 5.1), 70d);
        Assert.Equal(0, Play(1.01, 50), 70d);

        // Nor does the time add up in which he was there.
        Assert.Equal(0, Play(1.024, 50), 70d);
        Assert.Equal(0, Play(1.038, 5.1), 70d);

        float Play(double hoursLater, double seconds)
        {
            using var run = new GameRun(Folder, hoursLater: hoursLater);
            run.Play(seconds);
            return run.Get<OfflineService>().OfflineSeconds;
        }
    }

    [Theory]
    [InlineData(299, 0)]
    [InlineData(300, 300)]
    [InlineData(-50, 0)] // the clock was set back
    public void OnlyLongAbsencesCount(int seconds, int counted)
    {
        using var run = new GameRun();
        run.Start();
        var offline = run.Get<OfflineService>();
        var returns = 0;
        offline.BackFromOfflineUpdate.Add(() => returns++);
        run.Host.TakeUp();
        Assert.Equal(0, returns);

        run.Host.PutAside();
        offline.SaveData.ExitGameSeconds -= seconds;
        run.Host.TakeUp();
        Assert.Equal((1, seconds, counted), (returns, offline.OfflineSeconds, offline.OfflineSecondsWithRetention));
    }
}
