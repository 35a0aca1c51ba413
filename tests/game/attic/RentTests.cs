using Engine.Canvas;
using Shaftwell.Attic;

namespace GameTests.Attic;

public sealed class RentTests
{
    [Fact]
    public void RentIsPaidByRankUntilItIsSwitchedOff()
    {
        using var game = new GameRun();
        var view = AddView(game);
        game.Start();
        var (rent, player) = (game.Get<RentService>(), game.Player);
        game.Get<RentModel>().SetConfig(new RentConfig { RentFreq = 10, RentEarnings = [7, 50] });
        Assert.False(view.SceneObject.Active);
        var coins = player.Coins;

        rent.ToggleOnOffRentProcess();
        game.Play(10.5);
        Assert.Equal((coins + 50, "50", true), (player.Coins, view.EarningsText.Text, view.SceneObject.Active));

        player.Level = 9;
        game.Play(10);
        Assert.Equal(coins + 100, player.Coins);

        rent.ToggleOnOffRentProcess();
        game.Play(30);
        Assert.Equal((coins + 100, false, false), (player.Coins, rent.IsOnInSaves, view.SceneObject.Active));
    }

    [Fact]
    public void WithoutADocumentNothingIsPaid()
    {
        using var game = new GameRun();
        game.Start();
        var coins = game.Player.Coins;
        game.Get<RentService>().StartRentProcess();
        game.Play(30);
        Assert.Equal(coins, game.Player.Coins);
        Assert.True(game.Get<RentService>().IsOnInSaves);
        Assert.Empty(game.Errors);
    }

    private static RentEarningsView AddView(GameRun game)
    {
        var text = new Label();
        var view = new RentEarningsView { EarningsText = text };
        game.Host.Scene.Add(new CanvasLayer("Rent") { Content = { text, view } });
        return view;
    }
}
