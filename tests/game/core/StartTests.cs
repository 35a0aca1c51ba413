using Shaftwell.Core;
using Shaftwell.Production;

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
}
