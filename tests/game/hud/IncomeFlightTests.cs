using Engine.Canvas;
using Shaftwell.Core;
using Shaftwell.Hud;
using Shaftwell.Production;
using Shaftwell.Tutorial;
using Shaftwell.Ui;
using Shaftwell.Upgrades;
using Wicker.Tools;

namespace GameTests.Hud;

public sealed class IncomeFlightTests : IDisposable
{
    private readonly GameRun game = new(hasSite: true);

    private string Figure => game.Host.Scene.All().OfType<CounterBar>().Single().Coins.Note.Text;

    private IEnumerable<HUDIncomeView> Signs => game.Host.Scene.All<HUDIncomeView>();

    private string Income => StringHelper.ToIdleFormat(game.Get<SoftCurrencyIncomeModel>().IncomePerMinute);

    public void Dispose() => game.Dispose();

    [Fact]
    public void FigureClimbsOnlyWhenTheGainHasArrived()
    {
        var row = OpenAdvised();
        var before = Figure;
        game.Tap(row.Button);
        game.Play(0.6);
        Assert.Equal(before, Figure);
        Assert.Single(Signs);
        game.Play(1.2);
        Assert.NotEqual(before, Figure);
        Assert.StartsWith(Income, Figure);
        Assert.Empty(Signs);
    }

    [Fact]
    public void WhoGoesOnBuyingSeesOneSignAndAllArrivesThoughTheWindowCloses()
    {
        OpenAdvised();
        var income = game.Get<SoftCurrencyIncomeModel>();
        var (before, first) = (income.IncomePerMinute, Figure);
        var feasts = new List<Feast>();

        for (var i = 0; i < 12; i++)
        {
            game.Get<EnvironmentModel>().GetUnitModel(UpgradeTypes.ExchangeCoinsTrading)!.Buy(spendMoney: false);
            game.Play(0.05);
            feasts.Add(income.Feasts.OfGain(income.IncomePerMinute - before));
            var sign = Assert.Single(Signs).SceneObject.Children.OfType<Chip>().Single();
            Assert.Equal(AbilityText.OfIncome(income.IncomePerMinute - before), sign.Text);
        }

        Assert.Equal(first, Figure);
        Assert.Equal([Feast.Small, Feast.Large, Feast.Huge], feasts.Distinct());
        game.Get<CloseWindowSignal>().Dispatch(WindowLayers.Window);
        game.Play(2);
        Assert.Empty(Signs);
        Assert.Equal(0, game.Host.Scene.First<IncomeFlight>()!.OnItsWay, 6);
        Assert.StartsWith(Income, Figure);
    }

    [Fact]
    public void CoinsAreReadBeforeWhatBringsNone()
    {
        OpenAdvised();
        var units = game.Get<EnvironmentModel>();
        units.GetUnitModel(UpgradeTypes.ExchangeCoinsTrading)!.Buy(spendMoney: false);
        game.Play(0.1);
        units.GetUnitModel(UpgradeTypes.GoldMine_Exchange_MiracleDeal)!.Buy(spendMoney: false);
        game.Play(0.1);
        Assert.Single(Signs);
        Assert.Empty(game.Host.Scene.All<HUDGainView>());
    }

    [Fact]
    public void WhatFliesToACounterIsBrightInLessons()
    {
        game.Play(9);
        var layers = game.Host.Scene.All().OfType<BrightLayer>().ToList();
        var before = layers.ConvertAll(static layer => layer.Order);
        game.Get<ITutorialService>().OnTutorialBeginEvent.Raise("a lesson");
        Assert.All(layers, static layer => Assert.True(layer.Order > WindowStage.LessonOrder));
        game.Get<ITutorialService>().OnTutorialCompleteEvent.Raise("a lesson");
        Assert.Equal(before, layers.ConvertAll(static layer => layer.Order));
    }

    [Fact]
    public void CounterIsLitInALessonAsLongAsCoinsFlyToIt()
    {
        game.Play(9);
        var step = new TutorialStep().Say("tuto_p0_7", "basic_01").Shaded().TapToGoOn();
        game.Root.Context.Injector.Inject(step);
        game.Get<TutorialService>().StartTutorial(new Tutorial("example") { Steps = { step } });
        game.Play(1);
        Assert.Empty(game.Host.Scene.All().OfType<Reflection>());
        game.Host.Scene.First<ExchangeStats>()!.ExchangeColdToCoinS(5);
        game.Play(1);
        Assert.Equal(1, Assert.Single(game.Host.Scene.All().OfType<Reflection>()).Alpha);
        game.Play(0.8);
        Assert.Empty(game.Host.Scene.All().OfType<Reflection>());
    }

    private UpgradeRow OpenAdvised()
    {
        game.Play(9);
        game.Get<IMiningPlayerModel>().Coins = 1e6;
        game.Get<ShowBuildingSignal>().Dispatch(game.Get<Advice>().MostHelpful.Group);
        game.Play(0.5);
        return Assert.Single(game.Host.Scene.All().OfType<UpgradeRow>(), static row => row.IsAdvised);
    }
}
