/*
 * Plays the first seconds after a rank-up and checks what the player sees and when he may act
 * again. Start gives a game at a chosen rank, BeginNextRank switches it, and OpenChest clicks
 * through the rewards, after which the film of the new land runs; most waiting times are counted
 * from there. AssertUsable then tells whether camera, buttons and houses are back in order. Small
 * helpers find marks, clouds and houses by asking the scene at that moment, so their results hold
 * only until the game plays on.
 */
using System.Numerics;
using Engine.Canvas;
using Shaftwell.Cameras;
using Shaftwell.Core;
using Shaftwell.Hud;
using Shaftwell.Production;
using Shaftwell.Rewards;
using Shaftwell.Scene;
using Shaftwell.Site;
using Shaftwell.Ui;
using Shaftwell.Upgrades;
using Wicker.Tools;

namespace GameTests.Progression;

/// <summary>The first moments of a new rank, with players who don't sit and watch.</summary>
public sealed class UnveilingTests : RestartTests
{
    /// <summary>Ranks after which the land is a new one, the same one, and there is no chest.</summary>
    public static TheoryData<int, int, int> Players => new()
    {
        { 4, 540, 960 }, { 4, 1920, 1080 }, { 5, 540, 960 }, { 5, 1920, 1080 }, { 0, 540, 960 }, { 8, 960, 1040 },
    };

    [Theory]
    [MemberData(nameof(Players))]
    public void WhateverThePlayerTapsHeGetsHisCameraAndHisButtons(int rank, int width, int height)
    {
        using var game = Start(rank);
        game.Host.Screen.Resize(width, height);

        // The three rounds go on in the same game, so each begins a further rank, and fixed seeds
        // make a failure repeatable.
        for (var seed = 0; seed < 3; seed++)
        {
            var random = new Random(seed);
            game.BeginNextRank();
            // The counters must not be fully visible at once, or there would be no entrance for
            // the taps to disturb.
            Assert.NotEqual(1, CounterLayer(game).Alpha);

            for (var i = 0; i < 60; i++)
            {
                Fidget(game, random);
            }

            // His last tap may open one, too.
            game.Play(0.5);
            // Windows are closed first, because an open one could hold things up; the 20 seconds
            // after that are for the film and the entrance of the buttons.
            LeaveWindows(game);
            game.Play(20);
            AssertUsable(game);
        }
    }

    [Fact]
    public void ViewComesDownToTheHousesAndGoesHome()
    {
        using var game = Start(rank: 8);
        game.BeginNextRank();
        OpenChest(game);
        var pilot = CameraPilot.I!;
        // The view starts farther out than a player can zoom himself, which is why AssertUsable
        // checks the range of the zoom once it is over.
        Assert.True(pilot.Zoom.Size > pilot.Zoom.MaxZoom);
        Assert.All(Houses(game), house => Assert.False(house.Model!.IsActive));
        game.Play(3.2);
        Assert.All(Houses(game), house => Assert.True(house.Model!.IsActive));
        game.Play(5);
        // The view is home 8.2 seconds after the chest.
        Assert.Equal(pilot.Home, pilot.Here);
        AssertUsable(game);
    }

    [Theory]
    [InlineData(0, "Green hills")]
    [InlineData(4, "Sunny desert")]
    [InlineData(5, null)]
    [InlineData(8, "Snowy land")]
    [InlineData(12, "Green hills")]
    [InlineData(6, null, SkinPackName.Christmas)] // the snow was there before the rank
    public void PlayerReadsWhatLandHeComesTo(int rank, string? name, SkinPackName look = SkinPackName.Default)
    {
        using var game = Start(rank);
        // The look is chosen before the rank begins, so snow that is already there does not count
        // as a new land.
        game.Get<ISkinPackService>().ActivateSkinPack(look);
        game.Play(2);
        game.BeginNextRank();
        OpenChest(game);
        game.Play(1.2);
        // Without a cloud layer the whole chain gives null, so an expected null means that no
        // clouds came at all, not just that they bear no name.
        Assert.Equal(name, Clouds(game)?.Children.OfType<PlaceName>().Single(static name => name.IsShown).Text);
        game.Play(3);
        Assert.Null(Clouds(game));
    }

    /// <summary>He has seen his new site by then, and sees what else is new.</summary>
    [Fact]
    public void NewButtonsSpringOutOneAfterTheOther()
    {
        using var game = Start(1);
        var frame = game.Host.Scene.All<HudFrame>().Single();
        Element[] news = [frame.Bar.Children.OfType<HudBarButton>().First(), frame.Map];
        game.BeginNextRank();
        OpenChest(game);
        var counts = new List<int>();

        // Forty looks, half a second apart, cover 20 seconds.
        for (var i = 0; i < 40; i++)
        {
            counts.Add(news.Count(static button => button.Active));
            // No button may appear while the premiere is still on.
            Assert.True(counts[^1] == 0 || !game.Get<Premiere>().IsOn);
            game.Play(0.5);
        }

        // The counts must rise through 1: two buttons that come within the same half second would
        // give 0 and 2 and fail.
        Assert.Equal([0, 1, 2], counts.Distinct());
    }

    /// <summary>
    /// Beside the site it may be open for hours, with the view at what he buys. Upright it hides the buttons, and he sees them come when it has gone.
    /// </summary>
    [Theory]
    [InlineData(1920, 1080, true)]
    [InlineData(540, 960, false)]
    public void NewButtonsComeAsSoonAsTheWindowOfAMineLeavesRoom(int width, int height, bool hasRoom)
    {
        using var game = Start(1);
        game.Host.Screen.Resize(width, height);
        var shop = game.Host.Scene.All<HudBarButton>().First();
        game.BeginNextRank();
        OpenChest(game);
        game.Play(8);
        // The window of the mine is opened and something bought in it before the buttons are due,
        // and then it stays open for 20 seconds.
        game.Tap(game.SignOf(UpgradeGroups.GoldMine));
        game.Play(0.5);
        game.Tap(game.Host.Scene.All<UpgradePrice>().First(static price => price.IsAffordable));
        game.Play(20);
        Assert.True(game.IsOpen<TierWindowView>());
        Assert.Equal(hasRoom, shop.Active);
        game.Close(WindowLayers.All);
        // In the upright case this is when the button comes; in the wide one it is there already.
        game.PlayUntil(() => shop.Active);
    }

    /// <summary>So the player sees what his rank has brought; in a new land he still has all of it, and a finer camp.</summary>
    [Theory]
    [InlineData(2, 4, 5)]
    [InlineData(4, 6, 6)]
    [InlineData(12, 6, 6)]
    public void VillageGrowsWithEachRankOfALand(int rank, int before, int after)
    {
        using var game = Start(rank);
        Assert.Equal(before, CountVillage());
        game.BeginNextRank();
        // At least one building must still be missing here, even where the number is the same
        // before and after: with 6 and 6, no more than 5 may stand until the film brings the rest.
        Assert.InRange(CountVillage(), 0, after - 1);
        OpenChest(game);
        game.Play(3.2);
        Assert.Equal(after, CountVillage());

        // Counts the direct children that are active structures, so hidden buildings and other
        // things in the village are left out.
        int CountVillage() =>
            game.Host.Scene.First<VillageGrowth>()!.SceneObject.Children.Count(static thing => thing is Structure { IsActive: true });
    }

    /// <summary>With the first lorry that he sees selling there, if there is room to read it. It is no answer to what he has bought.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ExchangeTellsOnceWhatTheRankPaysMore(bool hasBought)
    {
        using var game = Start(rank: 2);
        var exchange = game.Host.Scene.First<ExchangeStats>()!;
        game.BeginNextRank();
        Assert.Null(WordAfterSale());
        OpenChest(game);
        game.Play(6);
        var pilot = CameraPilot.I!;
        // The camera is placed so that the exchange lies 40 beyond the edge of the seen site. A
        // sale out there must stay silent and must not use up the news either.
        var edge = game.Get<IMiningWindowService>().SeenSite.High.X + 40;
        pilot.Hover(pilot.Home with { Spot = exchange.SceneObject.WorldPosition + pilot.WayPast(new Vector2(edge, 0), pilot.Home.Size) });
        game.Play(5.5);
        Assert.Null(WordAfterSale());
        pilot.Hover(pilot.Home);
        // In one case he buys a level just before the sale. The income then rises for a reason of
        // his own, and the news is not to look like the answer to it.
        game.Unit(Line.Gold.Mine.Speed).Level += hasBought ? 1 : 0;
        game.Play(0.1);
        // The same total that the booster of rank 3 states.
        Assert.Equal(hasBought ? null : "More coins for every sale:\n<sprite=2> +170%", WordAfterSale());
        game.Play(5);
        // The news has been told or dropped by now, so a later sale says nothing in either case.
        Assert.Null(WordAfterSale());

        // Makes the exchange sell, gives the news a second to appear and reads its text, or null
        // if none is shown. Each call moves the clock on by that second.
        string? WordAfterSale()
        {
            exchange.ExchangeColdToCoinS(10);
            game.Play(1);
            return game.Host.Scene.All<HUDNewsView>().SingleOrDefault()?.SceneObject.GetBelow<NewsPlate>()?.Text;
        }
    }

    /// <summary>He sees from near what the miners have built for it, and reads what that is.</summary>
    [Theory]
    [InlineData(0, "Cabins", 5)]
    [InlineData(2, "Bell tower", 3.2)]
    [InlineData(3, "Lighthouse", 3.2)]
    [InlineData(4, "Ferris wheel", 5)]
    [InlineData(5, "Inn", 3.2)]
    public void EachRankHasALandmarkOfItsOwn(int rank, string name, double seconds)
    {
        using var game = Start(rank);
        game.BeginNextRank();
        OpenChest(game);
        game.Play(seconds);
        var pilot = CameraPilot.I!;
        Assert.Equal(name, game.Host.Scene.All<PlaceName>().Single(static shown => shown.IsShown).Text);
        // Less than half the size of the view at home counts as near.
        Assert.True(pilot.Zoom.Size < pilot.Home.Size / 2);
        game.Play(3);
        Assert.Empty(game.Host.Scene.All<PlaceName>());
    }

    [Fact]
    public void NewMineIsShownOnTheWayAndMarkedUntilItsWindowWasOpen()
    {
        using var game = Start(rank: 4);
        game.BeginNextRank();
        OpenChest(game);
        Assert.Empty(MarkedMines(game));

        // The mark comes during the flight, so the checks that follow see the moment at which it
        // appears: counters still hidden, camera not yet home.
        game.PlayUntil(() => MarkedMines(game).Any());

        // Once he has his buttons back, nothing moves away from under his finger.
        Assert.Equal(0, CounterLayer(game).Alpha);
        Assert.NotEqual(CameraPilot.I!.Home, CameraPilot.I.Here);
        game.Play(1);
        game.Tap("100K");
        Assert.True(game.IsOpen<DiamondMineUnlockerView>());
        // The mark goes as soon as the window is open; he need not buy anything.
        Assert.Empty(MarkedMines(game));
        LeaveWindows(game);
        game.Play(3);
        Assert.Equal(CameraPilot.I!.Home, CameraPilot.I!.Here);
        AssertUsable(game);
    }

    [Fact]
    public void MineThatIsBoughtBeforeItIsShownIsNotMarked()
    {
        using var game = Start(rank: 4);
        var mine = game.Get<GameFlowModel>().GetBuilding(UpgradeGroups.DiamondMine)!;
        game.BeginNextRank();
        OpenChest(game);
        // The purchase falls into the flight, before the mine is marked, and the 7 seconds after
        // it give a wrong mark time to appear.
        game.Play(3);
        mine.Bought = true;
        game.Play(7);
        Assert.Empty(MarkedMines(game));
    }

    /// <summary>He leaves before he is shown the mine, comes back, looks at it and comes back once more.</summary>
    [Fact]
    public void NewMineIsMarkedAtTheNextVisitAsLongAsThePlayerHasNotLooked()
    {
        // Three games share one folder, so what the player has looked at must pass from one to the
        // next through the save.
        using (var first = new GameRun(Folder, hasSite: true, player: new() { Level = 4, Soft = 5000, Hard = 20 }))
        {
            first.Play(8);
            Assert.Empty(MarkedMines(first));
            first.BeginNextRank();
            // He quits without a moment of play after the rank-up, so nothing can have shown him
            // the mine yet.
            first.Host.Quit();
        }

        using (var second = new GameRun(Folder, hasSite: true))
        {
            second.Play(8);
            Assert.Single(MarkedMines(second));
            var mine = second.Get<GameFlowModel>().GetBuilding(UpgradeGroups.DiamondMine)!;
            // Opening the window is what counts as looking; the second after it comes before the
            // end, which saves it.
            second.Get<OpenWindowSignal>().Dispatch(MineUnlockerPopupView.Request(mine));
            second.Play(1);
            second.Host.Quit();
        }

        using (var third = new GameRun(Folder, hasSite: true))
        {
            third.Play(8);
            Assert.Empty(MarkedMines(third));
        }
    }

    /// <summary>
    /// Counted from the chest, the lesson has to run after 15 + 76 = 91 seconds if he does nothing,
    /// and after 15 + 63 = 78 if he taps once. It must not run after the first 15.
    /// </summary>
    [Theory]
    [InlineData(false, 76)]
    [InlineData(true, 63)]
    public void LessonWaitsUntilThePlayerHasLookedAroundAndPlayed(bool taps, double seconds)
    {
        using var game = Start(rank: 4, ShaftwellTutorials.DiamondMine);
        game.BeginNextRank();
        OpenChest(game);
        game.Play(15);
        var lessons = game.Get<ITutorialService>();
        Assert.False(lessons.IsRunning);

        if (taps)
        {
            game.Tap(new Vector2(270, 400));
        }

        game.Play(seconds);
        Assert.True(lessons.IsRunning);
    }

    /// <summary>He begins with nothing, and sees how many he is given: as many as he was promised.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(5)]
    public void CoinsOfTheNewRankArriveBeforeThePlayersEyes(int rank)
    {
        using var game = Start(rank);
        var layer = CounterLayer(game);
        var counter = layer.Children.OfType<CounterBar>().Single().Coins;
        game.BeginNextRank();
        OpenChest(game);
        // The counter has to be read as it begins to show, before the first coins reach it.
        game.PlayUntil(() => layer.Alpha > 0);
        Assert.Equal("0", counter.Number.Text);
        game.Play(4);

        // The exchange may just have sold something, too.
        game.PlayUntil(() => game.Get<RewardItemModel>().CoinsOnTheirWay.Sum == 0);
        game.Play(0.3);
        var arrived = counter.Number.Text;
        // Sends the true number of coins to the counter. If its text stays the same, the coins
        // that flew in had already brought it to the full sum.
        game.Get<AddUiCurrencySignal>().Dispatch(CurrencyType.Soft, game.Player.Coins, true);
        game.Play(0.3);
        Assert.Equal(counter.Number.Text, arrived);
    }

    /// <summary>He has bought something great just before, and leaves his chest alone for a while.</summary>
    [Fact]
    public void IncomeOfTheNewSiteIsTold()
    {
        using var game = Start(rank: 2);
        var figure = game.Host.Scene.All<CounterBar>().Single().Coins.Note;
        // A large gain is still expected from the old site, and it must not get into the figure
        // for the new one.
        game.Host.Scene.First<IncomeSum>()!.Expect(1e6);
        game.BeginNextRank();
        game.Play(25);
        AssertTold();
        OpenChest(game);
        game.Play(6);
        AssertTold();

        // Compares only the beginning, the income per minute up to the slash, with the income at
        // the time of the call.
        void AssertTold() => Assert.StartsWith(
            StringHelper.ToIdleFormat(game.Get<SoftCurrencyIncomeModel>().TotalPerMinute) + "/", figure.Text);
    }

    /// <summary>
    /// Uses no folder, so nothing is saved for a later game. The 8 seconds let the game settle
    /// before a test begins its rank.
    /// </summary>
    private static GameRun Start(int rank, params string[] lessons) =>
        new GameRun(hasSite: true, player: new() { Level = rank, Soft = 5000, Hard = 20 }, lessons: lessons).Play(8);

    /// <summary>
    /// Tries for at most 20 seconds of play, a click each tenth of a second, and passes over
    /// moments without a chest window. The check at the end makes a chest that never closes fail
    /// here and not somewhere later.
    /// </summary>
    private static void OpenChest(GameRun game)
    {
        for (var i = 0; i < 200 && game.Get<IRewarding>().IsRewardingNow; i++)
        {
            game.Host.Scene.FirstRunning<ChestRewardCollectionWindowView>()?.NextRewardButton.Click();
            game.Play(0.1);
        }

        Assert.False(game.Get<IRewarding>().IsRewardingNow);
    }

    /// <summary>Taps, drags or turns the wheel anywhere but where films and offers wait. He reads no window but his chest.</summary>
    private static void Fidget(GameRun game, Random random)
    {
        // Any window but the chest is left first, so the next tap goes to the site or the chest
        // again.
        if (game.Get<IMiningWindowService>().GetOpenWindow(WindowLayers.Window) is not (null or ChestRewardCollectionWindowView))
        {
            LeaveWindows(game);
        }

        var input = game.Host.Input;
        var place = Place();

        // One time in five he turns the wheel, by -3 to 3 steps, where 0 does nothing. Otherwise
        // he touches the screen, and one touch in three ends at another place, which makes it a
        // drag.
        if (random.Next(5) == 0)
        {
            input.MoveMouse(place);
            input.Scroll(random.Next(-3, 4));
        }
        else
        {
            input.TouchDown(0, place);
            game.Play(0.1);
            input.TouchMove(0, random.Next(3) == 0 ? Place() : place);
            game.Play(0.1);
            input.TouchUp(0);
        }

        game.Play(0.05 + (random.NextDouble() * 0.4));

        // Stays within 20% to 80% of the width and 15% to 80% of the height: on a screen of 540 by
        // 960 that is 108 to 432 and 144 to 768.
        Vector2 Place() =>
            new Vector2(0.2f + (random.NextSingle() * 0.6f), 0.15f + (random.NextSingle() * 0.65f)) * game.Host.Screen.Size;
    }

    /// <summary>
    /// Closing alone may not end a chest with rewards left, so its button is clicked as well. It
    /// gives up after 30 seconds without a word; the checks of the caller have to notice.
    /// </summary>
    private static void LeaveWindows(GameRun game)
    {
        var windows = game.Get<IMiningWindowService>();

        for (var i = 0; i < 300 && windows.GetOpenWindowsCount(WindowLayers.All) > 0; i++)
        {
            game.Host.Scene.FirstRunning<ChestRewardCollectionWindowView>()?.NextRewardButton.Click();
            game.Close(WindowLayers.All);
            game.Play(0.1);
        }
    }

    /// <summary>
    /// Ends with a real drag that moves the camera, so checks of its place at home belong before
    /// the call.
    /// </summary>
    private static void AssertUsable(GameRun game)
    {
        var pilot = CameraPilot.I!;
        Assert.False(pilot.IsFlying);
        Assert.InRange(pilot.Zoom.Size, pilot.Zoom.MinZoom, pilot.Zoom.MaxZoom);
        // Each part of the display has to be opaque, in its place and open to taps; one that lets
        // them through would look right and not work.
        Assert.All(game.Host.Scene.All<HudEntrance>().Select(part => (Element)part.SceneObject), layer =>
            Assert.Equal((1f, Vector2.Zero, false), (layer.Alpha, layer.Offset, layer.LetsTapsThrough)));
        Assert.All(Houses(game), house => Assert.True(house.Model is { IsActive: true, Scale.Y: > 0.99f }));

        var before = pilot.Here;
        var middle = game.Host.Screen.Size / 2;
        game.Host.Input.TouchDown(0, middle);
        game.Play(0.1);
        // From the middle to four fifths of it, for example from (270, 480) to (216, 384), which
        // is far enough to count as a drag.
        game.Host.Input.TouchMove(0, middle * 0.8f);
        game.Play(0.5);
        game.Host.Input.TouchUp(0);
        game.Play(0.1);
        Assert.NotEqual(before.Spot, pilot.Here.Spot);
    }

    private static IEnumerable<Element> MarkedMines(GameRun game) =>
        game.Host.Scene.All<CanvasLayer>().Where(static layer => layer.Name == "New Mine");

    /// <summary>
    /// Null when no clouds are in the scene; two such layers at once would throw.
    /// </summary>
    private static CanvasLayer? Clouds(GameRun game) =>
        game.Host.Scene.All<CanvasLayer>().SingleOrDefault(static layer => layer.Name == "Land Clouds");

    private static Element CounterLayer(GameRun game) =>
        (Element)game.Host.Scene.All<CounterBar>().Single().Parent!;

    /// <summary>
    /// Leaves out houses whose object is off or that have no model, so the callers may read the
    /// model and judge only whether it is shown.
    /// </summary>
    private static IEnumerable<UpgradedBuilding> Houses(GameRun game) =>
        game.Host.Scene.All<UpgradedBuilding>().Where(static house => house.SceneObject.IsActive && house.Model != null);
}
