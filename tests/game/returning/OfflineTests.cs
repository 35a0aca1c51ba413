using Shaftwell.Returning;

namespace GameTests.Returning;

public sealed class OfflineTests
{
    [Theory]
    [InlineData(299, 0)]
    [InlineData(300, 300)]
    [InlineData(-50, 0)] // the clock was set back
    public void OnlyLongAbsencesCount(int seconds, int counted)
    {
        using var run = new GameRun();
        run.Play(6);
        var offline = run.Get<OfflineService>();
        var returns = 0;
        offline.BackFromOfflineUpdate.Add(() => returns++);
        run.Host.ChangeFocus(true);
        Assert.Equal(0, returns);

        run.Host.ChangeFocus(false);
        offline.SaveData.ExitGameSeconds -= seconds;
        run.Host.ChangeFocus(true);
        Assert.Equal((1, seconds, counted), (returns, offline.OfflineSeconds, offline.OfflineSecondsWithRetention));
    }
}
