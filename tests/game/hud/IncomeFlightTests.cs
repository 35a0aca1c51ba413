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

    private int Chips => game.Host.Scene.First<IncomeFlight>()!.SceneObject.Children
        .OfType<CanvasLayer>().Single().Children.Count;

    private string Income => StringHelper.ToIdleFormat(game.Get<SoftCurrencyIncomeModel>().IncomePerMinute);

    public void Dispose() => game.Dispose();

    [Fact]
    public void FigureClimbsOnlyWhenTheGainHasArrived()
    {
        var row = OpenAdvised();
        var before = Figure;
        game.Tap(row.Button);
        game.Play(0.6);
        Assert.Equal((before, 1), (Figure, Chips));
        game.Play(0.8);
        Assert.NotEqual(before, Figure);
        Assert.StartsWith(Income, Figure);
        Assert.Equal(0, Chips);
    }

    [Fact]
    public void ManyGainsAreOneStreamAndAllArriveThoughTheWindowCloses()
    {
        OpenAdvised();
        var units = game.Get<EnvironmentModel>();
        var flight = game.Host.Scene.First<IncomeFlight>()!;
        var before = Figure;

        for (var i = 0; i < 30; i++)
        {
            var income = game.Get<SoftCurrencyIncomeModel>();
            var unit = units.GetUnitModel(UpgradeTypes.ExchangeCoinsTrading)!;
            flight.Send(income.GainOf(unit), default);
            unit.Buy(spendMoney: false);
            game.Play(0.05);
            Assert.InRange(Chips, 1, 3);
        }

        Assert.NotEqual(before, Figure);
        game.Get<CloseWindowSignal>().Dispatch(WindowLayers.Window);
        game.Play(2);
        Assert.Equal((0, 0), (Chips, flight.OnItsWay));
        Assert.StartsWith(Income, Figure);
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
