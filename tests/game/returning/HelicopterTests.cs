using Shaftwell.Production;
using Shaftwell.Returning;

namespace GameTests.Returning;

public sealed class HelicopterTests : IDisposable
{
    private const int ShortestTime = 120;
    private const int Flight = 6;

    private readonly string folder = Directory.CreateTempSubdirectory("helicopter").FullName;

    public void Dispose() => Directory.Delete(folder, true);

    /// <summary>The first guest waits for the player for as long as it takes; later ones leave after a while.</summary>
    [Fact]
    public void GuestsComeAndGoAlsoAfterARestart()
    {
        using (var game = Start())
        {
            var service = game.Get<VIPBonusService>();
            game.Play(ShortestTime + Flight + 5);
            Assert.Equal((1, true), (service.HelicopterArrivesCount, service.HelicopterOnHelipad));
            game.Play(600);
            Assert.Equal((1, true), (service.HelicopterArrivesCount, service.HelicopterOnHelipad));
            service.FlyInHelicopter();
            Assert.Contains("is on the helipad", game.Lines[^1].Text);
            service.FlyOutHelicopter();
            service.FlyOutHelicopter();
            Assert.Contains("already flying out", game.Lines[^1].Text);
            game.Play(2);
            service.FlyInHelicopter();
            Assert.Contains("flying OUT", game.Lines[^1].Text);
            game.Play(Flight);
            Assert.False(game.Host.Scene.First<VIPBonusView>()!.Helicopter.Active);
        }

        using var next = Start();
        var again = next.Get<VIPBonusService>();
        Assert.Equal((1, false), (again.HelicopterArrivesCount, again.HelicopterOnHelipad));
        next.Play(ShortestTime + Flight + 5);
        Assert.Equal((2, true), (again.HelicopterArrivesCount, again.HelicopterOnHelipad));
        next.Play(again.Config!.LandingTime);
        Assert.Equal((2, false), (again.HelicopterArrivesCount, again.HelicopterOnHelipad));
        next.Play(ShortestTime + Flight + 5);
        Assert.Equal((3, true), (again.HelicopterArrivesCount, again.HelicopterOnHelipad));
        Assert.Empty(next.Errors);
    }

    /// <summary>At the rank that brings guests one has to claim two missions, at a higher one none.</summary>
    [Fact]
    public void NobodyComesToABeginner()
    {
        using var game = Start(rank: 2);
        var service = game.Get<VIPBonusService>();
        var player = game.Get<IMiningPlayerModel>();
        game.Play(ShortestTime + Flight + 5);
        Assert.Equal((false, 0), (service.IsAllowed(), service.HelicopterArrivesCount));
        player.Experience = player.ExpLow + 2;
        game.Play(ShortestTime + Flight + 5);
        Assert.Equal((true, 1), (service.IsAllowed(), service.HelicopterArrivesCount));
    }

    [Fact]
    public void GuestGivesTheIncomeOfSomeMinutes()
    {
        using var game = Start();
        var service = game.Get<VIPBonusService>();
        var perMinute = game.Get<SoftCurrencyIncomeModel>().IncomePerMinute;
        var minutes = Enumerable.Range(0, 200).Select(_ => Math.Round(service.GetRewards() / perMinute, 3));
        Assert.Equal([6, 8, 10], minutes.Distinct().Order());
    }

    private GameRun Start(int rank = 3)
    {
        var game = new GameRun(folder, hasSite: true);
        game.Play(8);
        game.Get<IMiningPlayerModel>().Level = rank;
        return game;
    }
}
