using Shaftwell.Ui;
using Wicker.Services;

namespace GameTests.Ui;

public sealed class TroubleTests : IDisposable
{
    private readonly GameRun run = new(hasSite: true);

    public void Dispose() => run.Dispose();

    [Fact]
    public void PlayerIsToldThatStartUpHasStopped()
    {
        run.Play(4.5);
        Assert.Equal("", Shown());
        run.Get<IRemoteConfig>().SetDefault("tier_unlock_config", """{ "buildings": 7 }""");
        run.Play(2);
        Assert.Equal("Sorry, the game can't start. Please restart or update it.", Shown());
    }

    [Fact]
    public void PlayerIsToldThatNothingCanBeKeptUntilItCan()
    {
        run.Play(7);
        var obstacle = Directory.CreateDirectory(Path.Combine(run.Host.DataFolder, "preferences.json.new"));
        run.Host.Preferences.SetInt("test", 1);
        run.Play(1);
        Assert.Equal("Your progress can't be saved. Is the disk full?", Shown());

        obstacle.Delete();
        run.Host.Preferences.SetInt("test", 2);
        run.Play(1);
        Assert.Equal("", Shown());
    }

    /// <summary>What the strips in sight say, over the loading screen and over the site.</summary>
    private string Shown() => string.Join('/', run.Host.Scene.All().OfType<TroubleStrip>()
        .Where(static strip => strip.Alpha > 0)
        .Select(static strip => strip.Text)
        .Distinct());
}
