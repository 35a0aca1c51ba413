using System.Numerics;
using Engine.Canvas;
using Shaftwell.Cameras;
using Shaftwell.Core;
using Shaftwell.Hud;
using Shaftwell.Production;
using Shaftwell.Progression;
using Shaftwell.Returning;
using Shaftwell.Rewards;
using Shaftwell.Ui;
using Wicker.Tools;

namespace GameTests.Hud;

public sealed class CoinFlightTests : IDisposable
{
    private readonly GameRun game = new(hasSite: true);

    public CoinFlightTests() => game.Play(9);

    private string Shown => game.Host.Scene.All<CounterBar>().Single().Coins.Number.Text;

    private string Owned => StringHelper.ToIdleFormat(game.Player.Coins);

    private ExchangeStats Exchange => game.Host.Scene.First<ExchangeStats>()!;

    private IEnumerable<CanvasLayer> LayersOfCoins => game.Host.Scene.All<CoinFlight>()
        .SelectMany(static flight => flight.SceneObject.Children).OfType<CanvasLayer>()
        .Where(static layer => layer.Children.Any(static coin => coin is Image { Active: true }));

    public void Dispose() => game.Dispose();

    [Fact]
    public void CounterClimbsWithTheCoinsThatLand()
    {
        var before = Shown;
        Exchange.ExchangeColdToCoinS(50);
        game.Play(0.4);
        Exchange.ExchangeColdToCoinS(50);
        game.Play(0.3);
        Assert.Equal(before, Shown);
        game.Play(0.25, 0.01);
        Assert.NotEqual(before, Shown);
        Assert.NotEqual(Owned, Shown);
        game.Play(1);
        Assert.Equal(Owned, Shown);
    }

    /// <summary>Otherwise he might read of no coins beside a price that he can pay.</summary>
    [Fact]
    public void BesidePricesTheCounterShowsWhatTheyCountWith()
    {
        var player = game.Player;
        Exchange.ExchangeColdToCoinS(500);
        game.Play(0.2);
        game.OpenBuilding(UpgradeGroups.GoldMine).Play(0.4);
        Assert.Equal(Owned, Shown);
        Exchange.ExchangeColdToCoinS(500);
        game.Get<IRewardService>().TryWithdrawCoins(player.Coins - 100);
        game.Play(0.3);
        Assert.Equal(("100", Owned), (Shown, Shown));
        game.Close(WindowLayers.Window);
        game.Play(0.1);
        Assert.Equal(Owned, Shown);
    }

    /// <summary>They belonged to the old one. The counter would go on telling of them until the game ends.</summary>
    [Fact]
    public void CoinsThatAreSeenOnlyAfterARankHasBegunAreNotCounted()
    {
        var prize = new CurrencyReward(1e9, CurrencyType.Soft) { RefreshTypeUi = RefreshType.Deferred };
        var wallet = game.Get<IMiningRewardService>();
        wallet.AddCurrency(prize);
        game.Get<GuestOffer>().ClaimReward(1e9);
        game.Play(0.1);
        wallet.SetCoins(5000, refreshUi: true);
        game.Get<AddUiCurrencySignal>().CountSeen(prize);
        game.Play(3);
        Assert.Equal(Owned, Shown);
    }

    [Fact]
    public void CoinsThatNeverLandOnASlowMachineAreCountedAllTheSame()
    {
        Exchange.ExchangeColdToCoinS(50);
        game.Play(0.1);
        Assert.NotEqual(0, game.Get<RewardItemModel>().CoinsOnTheirWay.Sum);
        game.Play(10, 1);
        Assert.Equal(0, game.Get<RewardItemModel>().CoinsOnTheirWay.Sum);
        Assert.Equal(Owned, Shown);
    }

    /// <summary>Whoever sees his purse jump wonders where so much came from.</summary>
    [Theory]
    [InlineData(60, true)]
    [InlineData(2, false)]
    public void GreatSaleIsSeenFromAfar(double secondsOfIncome, bool isSeen)
    {
        CameraMovementByFingerInsideBounds.I!.ShowInMiddle(new Vector3(40, 0, -30), 60);
        game.Play(2);
        Assert.False(FreeCanvas.Whole.Shows(Exchange.CoinsPopupLocation));
        Exchange.CoinsExchanged.Raise(secondsOfIncome * game.Get<SoftCurrencyIncomeModel>().IncomePerSecond);
        game.Play(0.2);
        Assert.Equal(isSeen, LayersOfCoins.Any());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WindowThatOpensHidesCoinsOnTheirWay(bool isLesson)
    {
        Exchange.ExchangeColdToCoinS(50);
        game.OpenBuilding(UpgradeGroups.GoldMine).Play(0.5);

        if (isLesson)
        {
            game.Get<ITutorialService>().OnTutorialBeginEvent.Raise("a lesson");
        }

        Assert.All(LayersOfCoins, static layer => Assert.InRange(layer.Order, 0, WindowStage.WindowOrder + WindowStage.Shade));
        Assert.NotEmpty(LayersOfCoins);
    }

    [Fact]
    public void NoCoinsCrossTheWindowOfTheNextRankWhileItOpens()
    {
        Exchange.ExchangeColdToCoinS(50);
        game.Play(0.5);
        Assert.NotEmpty(LayersOfCoins);
        game.Open<RankUpPopupView>();
        game.Play(0.1);
        Assert.Empty(LayersOfCoins);
        game.Play(0.3);
        Assert.Equal(Owned, Shown);
    }

    [Fact]
    public void PurseTurnsRedForAMomentWhenItHoldsTooLittle()
    {
        var number = game.Host.Scene.All<CounterBar>().Single().Coins.Number;
        var usual = number.Style;
        game.Get<RewardItemModel>().CoinsLacked.Raise();
        game.Play(0.3);
        game.Get<RewardItemModel>().CoinsLacked.Raise();
        game.Play(0.3);
        Assert.Equal(Inks.Short, number.Style.Colour);
        game.Play(0.4);
        Assert.Equal(usual, number.Style);
    }
}
