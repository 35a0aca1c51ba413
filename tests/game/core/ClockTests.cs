using Shaftwell.Returning;
using Wicker.Services;

namespace GameTests.Core;

public sealed class ClockTests : RestartTests
{
    [Fact]
    public void AbsenceCountsThoughTheMinimisedGameIsKilled()
    {
        using (var run = Start(0))
        {
            Assert.Equal(0, run.Get<ITimeService>().TotalOfflineTime);
            run.Get<ITimeService>().SaveNow("chest", secondsOffset: 60);
            run.Get<AppEventsProvider>().FocusEvent.Add(_ => run.Host.Preferences.SetInt("left", 1));
            run.Host.PutAside();
        }

        using var next = Start(hours: 1);
        var clock = next.Get<ITimeService>();
        Assert.Equal(3600, clock.LastOfflineTime, 10d);
        Assert.True(clock.TryGetSecondsSince("chest", out var seconds));
        Assert.Equal(3540, seconds, 10d);
        Assert.False(clock.TryGetDaysSince("never", out _));
        Assert.Equal(3600, next.Get<OfflineService>().OfflineSeconds, 10d);
        Assert.Equal(1, next.Host.Preferences.GetInt("left"));
    }

    [Fact]
    public void RecordThatWasCutShortGivesWhatIsComplete()
    {
        using var run = Start(0);
        var clock = run.Get<ITimeService>();
        clock.Restore(new TimeData { SavedTimeKeys = ["first", "", "second"], SavedTimeValues = [1, 2] });
        Assert.True(clock.TryGetSecondsSince("first", out _));
        Assert.False(clock.TryGetSecondsSince("second", out _));
    }

    private GameRun Start(double hours) => new GameRun(Folder, hoursLater: hours).Play(5.5);
}
