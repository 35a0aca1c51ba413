using Shaftwell.Core;
using Shaftwell.Production;
using Wicker.Services;

namespace GameTests.Core;

public sealed class StartTests
{
    [Fact]
    public void NewGameStartsAfterTheHoldWithoutAnError()
    {
        using var run = new GameRun();
        var heard = 0;
        run.Get<InitSignal>().Add(() => heard++);
        run.Play(4.8);
        Assert.Equal(0, heard);

        run.Play(0.5);
        Assert.Equal(1, heard);
        Assert.Empty(run.Errors);
        Assert.True(run.Get<AppStateModel>().IsInitialized);
        Assert.Contains(run.Lines, line => line.Text.StartsWith("59/59 "));
        var player = run.Get<IMiningPlayerModel>();
        Assert.Equal((1, 1, 5000), (player.Level, player.Experience, player.Coins));
    }

    [Fact]
    public void StepThatFailsIsNamedWithItsDocumentAndThePlayerStaysOutside()
    {
        using var run = new GameRun();
        run.Get<IRemoteConfig>().SetDefault("tier_unlock_config", """{ "buildings": 7 }""");
        run.Play(6);
        var error = Assert.Single(run.Errors);
        Assert.StartsWith("LoadTiersConfigCommand failed", error);
        Assert.Contains("\"tier_unlock_config\"", error);
        Assert.False(run.Get<AppStateModel>().IsInitialized);
    }
}
