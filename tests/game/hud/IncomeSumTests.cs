using System.Numerics;
using Contexts.Injection;
using Engine.Canvas;
using Engine.Scene;
using Player;
using Shaftwell;
using Shaftwell.Cameras;
using Shaftwell.Core;
using Shaftwell.Hud;
using Shaftwell.Production;
using Shaftwell.Progression;
using Shaftwell.Scene;
using Shaftwell.Tutorial;
using Shaftwell.Ui;
using Shaftwell.Upgrades;
using Wicker.Tools;

namespace GameTests.Hud;

public sealed class IncomeSumTests : IDisposable
{
    private readonly GameRun game = new(hasSite: true);

    private string Figure => game.Host.Scene.All<CounterBar>().Single().Coins.Note.Text;

    private IEnumerable<IncomeSign> Signs => game.Host.Scene.All<IncomeSign>();

    private string Income => StringHelper.ToIdleFormat(game.Get<SoftCurrencyIncomeModel>().IncomePerMinute);

    public void Dispose() => game.Dispose();

    [Fact]
    public void FigureClimbsWhenTheGainHasComeToIt()
    {
        var row = OpenAdvised();
        var before = Figure;
        game.Tap(row.Button);
        game.Play(0.2);
        Assert.Equal(before, Figure);
        game.Play(0.8);
        Assert.StartsWith(Income, Figure);
        Assert.Single(Signs);
        game.Play(1);
        Assert.Empty(Signs);
    }

    [Fact]
    public void FigureWaitsForAllThatIsBoughtInHaste()
    {
        OpenAdvised();
        var before = Figure;
        Buy(UpgradeTypes.ExchangeCoinsTrading);
        game.Play(0.1);
        Buy(UpgradeTypes.ExchangeCoinsTrading);
        game.Play(0.1);
        Assert.Equal(before, Figure);
        game.Play(0.8);
        Assert.StartsWith(Income, Figure);
    }

    [Theory]
    [InlineData("English", "/min (+10%)")]
    [InlineData("Turkish", "/dk (+%10)")]
    [InlineData("English", "/min (+1%)", 1)] // most of his coins come with leftovers, which no vehicle brings
    public void WhoHurriesVehiclesReadsInHisLanguageHowMuchThatBrings(string language, string words, int leftovers = 0)
    {
        game.Start();
        game.Unit(Line.Gold.Refinery.Leftovers).Level = leftovers;
        Localization.SetCurrentLanguage(language);
        game.Get<SoftCurrencyIncomeModel>().DoTemporaryIncomeBoost();
        game.Play(0.6);
        Assert.EndsWith(words, Figure);
    }

    /// <summary>Also while it hops.</summary>
    [Fact]
    public void IncomeOfWhoHurriesVehiclesStaysOnItsPlate()
    {
        game.Start();
        var plate = game.Host.Scene.All<CounterBar>().Single().Coins;
        game.Get<SoftCurrencyIncomeModel>().DoTemporaryIncomeBoost();

        for (var i = 0; i < 30; i++)
        {
            game.Play(0.02);
            Assert.True(Area.Of(plate.Note).High.X < Area.Of(plate).High.X);
        }
    }

    [Fact]
    public void WhoGoesOnBuyingSeesOneSumWhileHisIncomeClimbsAndAllArrivesThoughTheWindowCloses()
    {
        OpenAdvised();

        // The first levels are great alone, until the player is used to what they bring.
        game.Unit(UpgradeTypes.ExchangeCoinsTrading).Level = 3;
        game.Play(31);
        var income = game.Get<SoftCurrencyIncomeModel>();
        var before = income.TotalPerMinute;
        var figures = new HashSet<string>();
        var feasts = new List<Feast>();
        var places = new HashSet<Vector3>();

        for (var i = 0; i < 4; i++)
        {
            Buy(UpgradeTypes.ExchangeCoinsTrading);
            Buy(UpgradeTypes.GoldMineLargeMine);
            game.Play(0.5);
            figures.Add(Figure);
            var sign = Assert.Single(Signs);
            feasts.Add(sign.Feast);
            places.Add(sign.WorldPosition);
            Assert.Equal(AbilityText.OfIncome(income.TotalPerMinute - before), sign.Text);
        }

        Assert.Equal(4, figures.Count);
        Assert.Equal([Feast.Large, Feast.Huge], feasts.Distinct());
        Assert.Single(places);
        game.Close(WindowLayers.Window);

        // One of them has reached its last level, and that is read first.
        game.Play(2.5);
        Assert.Empty(Signs);
        Assert.Equal(0, game.Host.Scene.First<IncomeSum>()!.OnItsWay, 6);
        Assert.StartsWith(Income, Figure);
    }

    /// <summary>Such as a boost. Nothing would ever bring a loss to the figure.</summary>
    [Fact]
    public void WhatEndsWithAPurchaseIsLostAtOnce()
    {
        OpenAdvised();
        var trading = game.Unit(UpgradeTypes.ExchangeCoinsTrading);
        trading.Level = 30;
        game.Play(0.1);
        trading.Level = 10;
        Buy(UpgradeTypes.GoldMineLargeMine);
        game.Play(0.5);
        Assert.StartsWith(Income, Figure);
    }

    /// <summary>The finger that holds the price buys on all the same. Only when it is up an upright window leaves the screen to the feast.</summary>
    [Theory]
    [InlineData(540, 960)]
    [InlineData(1280, 720)]
    public void WhoeverEarnsFarMoreReadsHowManyTimesThatIs(int width, int height)
    {
        game.Host.Screen.Resize(width, height);
        game.Play(9);
        game.Player.Coins = 1e9;
        game.OpenBuilding(UpgradeGroups.Exchange).Play(2);
        var (trading, income) = (game.Unit(UpgradeTypes.ExchangeCoinsTrading), game.Get<SoftCurrencyIncomeModel>());
        var before = income.TotalPerMinute;
        var price = game.Host.Scene.All<UpgradeRow>().Single(row => row.Offer == trading).Button;
        var window = game.Get<IMiningWindowService>().GetOpenWindow(WindowLayers.Window)!;
        game.Host.Input.TouchDown(0, game.MiddleOf(price));
        game.PlayUntil(() => Signs.Any(static sign => sign.Feast == Feast.Triumph));
        var level = trading.Level;
        game.Play(1);
        Assert.True(trading.Level > level);
        Assert.False(window.IsDown);
        Assert.Equal(0, Area.Of(Assert.Single(Signs)).Common(Area.Of(price)));
        Assert.Equal(width > height, AreCoinsRaining());
        game.Host.Input.TouchUp(0);
        game.Play(0.5);
        Assert.Equal((width < height, width < height), (window.IsDown, AreCoinsRaining()));
        Assert.Equal($"Income × {AbilityText.Times(income.TotalPerMinute / before)}!", Assert.Single(Signs).Text);

        // More room brings no coins, and is seen where the sum stands until he has read that.
        game.Host.Scene.First<IncomeSum>()!.Add(1, trading);
        Buy(UpgradeTypes.GoldMineLargeMine);
        game.Play(0.8);
        Assert.Single(Signs);
        game.Play(0.6);
        Assert.Empty(Signs);
        game.Play(1.5);
        Assert.False(window.IsDown);
        Assert.StartsWith(Income, Figure);

        bool AreCoinsRaining() =>
            game.Host.Scene.All<UiCoinsRainParticleLinear>().Any(static rain => rain.SceneObject.Children.Any(static coin => coin.Active));
    }

    /// <summary>He means what was below his finger a moment ago, though he sees the site there now, or a window that is on its way back.</summary>
    [Theory]
    [InlineData(0.5)]
    [InlineData(1.3)]
    [InlineData(2)]
    [InlineData(2.7)]
    public void WhoBuysOnWhileTheScreenBelongsToATriumphLosesNoTap(double seconds)
    {
        var (_, price, window) = OpenExchange();
        var other = game.Host.Scene.All<UpgradeRow>().First(row => row.State == RowState.Owned && game.MiddleOf(row.Button) != price);
        var (unit, place) = (other.Offer!, game.MiddleOf(other.Button));
        BuyTriumph(price);
        game.PlayUntil(() => window.IsDown).Play(seconds);
        var level = unit.Level;
        game.Tap(place);
        Assert.Equal((level + 1, false), (unit.Level, window.IsDown));
        Assert.Equal(place, game.MiddleOf(other.Button));
    }

    /// <summary>He has brought it back to buy something, and has a moment for that.</summary>
    [Fact]
    public void TriumphHasTheScreenAsSoonAsAWindowThatWasBroughtBackIsNotNeeded()
    {
        var (_, price, window) = OpenExchange();
        game.Get<ArrivalSignal>().Dispatch([(default, Vector3.UnitY)]);
        game.Play(1.5);
        Assert.True(window.IsDown);
        game.Tap(price);
        BuyTriumph(price);
        game.Play(0.5);
        Assert.False(window.IsDown);
        game.Play(1);
        Assert.True(window.IsDown);
    }

    /// <summary>Such as a boost, without which he earns less than what he has just bought brought with it.</summary>
    [Fact]
    public void TriumphTellsOfTheIncomeBeforeItWhateverEndsMeanwhile()
    {
        OpenAdvised();
        var trading = game.Unit(UpgradeTypes.ExchangeCoinsTrading);
        trading.Level = 30;
        game.Play(0.1);
        var (sum, income) = (game.Host.Scene.First<IncomeSum>()!, game.Get<SoftCurrencyIncomeModel>().TotalPerMinute);
        sum.Add(0.75 * income, trading);
        trading.Level = 1;
        game.Play(0.5);
        Assert.Equal("Income × 4!", Assert.Single(Signs).Text);
        sum.Add(1, trading);
        game.Play(0.5);
        Assert.Equal("Income × 4!", Assert.Single(Signs).Text);
    }

    /// <summary>Over something else it would say that this earns the coins.</summary>
    [Fact]
    public void SumOfWhatIsOutOfSightAppearsInItsPlace()
    {
        OpenAdvised();
        game.Host.Scene.First<IncomeSum>()!.Add(100, game.Unit(UpgradeTypes.ExchangeCoinsTrading), new Vector3(500, 0, 0));
        var begin = Assert.Single(Signs).WorldPosition;
        game.Play(0.6);
        Assert.Equal(begin, Assert.Single(Signs).WorldPosition);
    }

    [Fact]
    public void SumOfWhatStandsRightAboveTheWindowIsNotCutByItsCross()
    {
        OpenAdvised();
        var seen = game.Get<IMiningWindowService>().SeenSite;
        var middle = CameraPilot.I!.Mover.Spot;
        var place = Enumerable.Range(-100, 200).Select(north => middle + new Vector3(4, 0, -north)).First(spot => seen.Shows(spot));
        game.Host.Scene.First<IncomeSum>()!.Add(100, source: place);
        var sign = Assert.Single(Signs);
        var cross = Area.Of((Element)game.Host.Scene.First<TierWindowView>()!.CloseButton!.SceneObject);

        for (var i = 0; i < 20; i++)
        {
            Assert.Equal(0, Area.Of(sign).Common(cross));
            game.Play(0.03);
        }
    }

    [Fact]
    public void SumStaysInSightWhenTheWindowChangesItsShape()
    {
        OpenAdvised();
        Buy(UpgradeTypes.ExchangeCoinsTrading);
        game.Play(0.5);
        game.Host.Screen.Resize(1280, 720);
        game.Play(0.3);
        Assert.Equal(Vector2.Zero, Area.Of(Assert.Single(Signs)).WayInto(FreeCanvas.Whole));
    }

    [Fact]
    public void WhoTurnsToSomethingElseReadsWhatThatBrings()
    {
        OpenAdvised();
        Buy(UpgradeTypes.ExchangeCoinsTrading);
        Buy(UpgradeTypes.ExchangeCoinsTrading);
        var income = game.Get<SoftCurrencyIncomeModel>();
        var before = income.TotalPerMinute;
        Buy(UpgradeTypes.GoldMineGoldOre);
        game.Play(0.1);
        Assert.Single(Signs);
        game.Play(1);
        Assert.Equal(AbilityText.OfIncome(income.TotalPerMinute - before), Assert.Single(Signs).Text);
        Assert.StartsWith(Income, Figure);
    }

    /// <summary>Also when the mission comes up above a window that covers its usual place.</summary>
    [Theory]
    [InlineData(540, 960)]
    [InlineData(800, 1280)]
    [InlineData(1280, 720)]
    [InlineData(1280, 800)]
    public void SumCoversNothingThatThePlayerLooksAt(int width, int height)
    {
        game.Host.Screen.Resize(width, height);
        OpenAdvised();
        game.OpenBuilding(UpgradeGroups.GoldMine);
        var mission = game.Get<IPrestigeService>().Missions[0];
        mission.Finish();
        game.Play(2);
        var digging = game.Unit(UpgradeTypes.GoldMineExcavatorBw);
        var sum = game.Host.Scene.First<IncomeSum>()!;
        sum.Expect(12_500);
        sum.Add(12_500);
        game.Play(0.5);
        var sign = Area.Of(Assert.Single(Signs));
        Assert.Equal(Vector2.Zero, sign.WayInto(FreeCanvas.Whole));
        var excavator = game.Host.Scene.All<IImproved>()
            .Single(thing => thing is { Closeness: Closeness.Itself } && thing.IsImprovedBy(digging));
        Assert.All(
            game.Host.Scene.All<TakesRoom>().Select(static other => other.SceneObject)
                .Where(static other => other.IsActive && other is CloseButton or { Parent: HudButtons or CounterBar })
                .Concat(game.Host.Scene.All<HudFrame>().Where(static frame => frame.IsActive).Select(static frame => frame.Mission))
                .Append(((Component)excavator).SceneObject),
            thing => Assert.Equal(0, Area.Of(thing).Common(sign)));

        Assert.All(
            game.Host.Scene.All<ConeUpgrade3DButton>().Where(static arrow => ((WorldPin)arrow.SceneObject.Parent!).Alpha > 0),
            arrow => Assert.Equal(0, Area.Of(arrow.SceneObject).Common(sign)));
    }

    [Fact]
    public void TriumphStandsBelowAMissionThatCalls()
    {
        var (_, price, _) = OpenExchange();
        game.Get<IPrestigeService>().Missions[0].Finish();
        game.Play(1);
        BuyTriumph(price);
        game.Play(0.5);
        var mission = game.Host.Scene.First<PrestigeMissionsView>()!.Panel;
        Assert.Equal(0, Area.Of(mission).Common(Area.Of(Assert.Single(Signs))));
    }

    /// <summary>He has gone on to something else while the sum was still on its way.</summary>
    [Fact]
    public void LightOfATriumphGoesWithIt()
    {
        var (trading, price, _) = OpenExchange();
        BuyTriumph(price);
        game.Host.Scene.First<IncomeSum>()!.TurnTo(null);
        game.Play(2);
        Assert.Empty(Signs);
        var layer = game.Host.Scene.All<CanvasLayer>().Single(static layer => layer.Name == "Triumph");
        Assert.Equal(0, Assert.Single(layer.GetAllBelow<Rays>()).Alpha);
    }

    /// <summary>What he earns by it climbs while he still looks at it.</summary>
    [Fact]
    public void SumLeavesWhileSomethingNewIsSeen()
    {
        OpenAdvised();
        Buy(UpgradeTypes.ExchangeCoinsTrading);
        Buy(UpgradeTypes.ExchangeCoinsTrading);
        game.Get<ArrivalSignal>().Dispatch([(default, Vector3.UnitY)]);
        game.Get<IHUDService>().GetElement("news", default)!.SetText("+1");
        game.Play(0.5);
        Assert.Single(Signs);
        game.Play(1.4);
        Assert.Empty(Signs);
        Assert.StartsWith(Income, Figure);
    }

    [Fact]
    public void WhatFliesToACounterIsBrightInLessons()
    {
        game.Play(9);
        var layers = game.Host.Scene.All<BrightLayer>().ToList();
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
        game.Get<Injector>().Inject(step);
        game.Get<TutorialService>().StartTutorial(new Tutorial("example") { Steps = { step } });
        game.Play(1);
        Assert.Empty(game.Host.Scene.All<Reflection>());
        game.Host.Scene.First<ExchangeStats>()!.ExchangeColdToCoinS(5);
        game.Play(1);
        Assert.Equal(1, Assert.Single(game.Host.Scene.All<Reflection>()).Alpha);
        game.Play(0.8);
        Assert.Empty(game.Host.Scene.All<Reflection>());
    }

    private void Buy(UpgradeTypes type)
    {
        game.Unit(type).Buy(spendMoney: false);
        game.Play(0.02);
    }

    /// <summary>On an upright screen, with coins for everything.</summary>
    private (UnitModel Trading, Vector2 Price, BaseWindow Window) OpenExchange()
    {
        game.Host.Screen.Resize(540, 960);
        game.Play(9);
        game.Player.Coins = 1e9;
        game.OpenBuilding(UpgradeGroups.Exchange).Play(2);
        var trading = game.Unit(UpgradeTypes.ExchangeCoinsTrading);
        var price = game.Host.Scene.All<UpgradeRow>().Single(row => row.Offer == trading).Button;
        return (trading, game.MiddleOf(price), game.Get<IMiningWindowService>().GetOpenWindow(WindowLayers.Window)!);
    }

    private void BuyTriumph(Vector2 price)
    {
        while (!Signs.Any(static sign => sign.Feast == Feast.Triumph))
        {
            game.Tap(price);
        }
    }

    private UpgradeRow OpenAdvised()
    {
        game.Play(9);
        game.Player.Coins = 1e6;
        game.OpenBuilding(game.Get<Advice>().MostHelpful.Group).Play(0.5);
        return Assert.Single(game.Host.Scene.All<UpgradeRow>(), static row => row.IsAdvised);
    }
}
