using System.Numerics;
using Engine.Canvas;
using Engine.Input;
using Engine.Picture;
using Shaftwell.Cameras;
using Shaftwell.Hud;
using Shaftwell.Production;
using Shaftwell.Progression;
using Shaftwell.Statistics;
using Shaftwell.Ui;
using Shaftwell.Upgrades;
using Shaftwell.Vehicles;
using static Shaftwell.Production.UpgradeGroups;

namespace GameTests.Upgrades;

/// <summary>Arrows and words lead him to what helps most.</summary>
public sealed partial class BuyingTests
{
    /// <summary>Whoever knows nothing of bottlenecks follows the arrow, buys what it stands for, and earns more.</summary>
    [Fact]
    public void ArrowLeadsThroughTheWindowsToWhatHelps()
    {
        var income = game.Get<SoftCurrencyIncomeModel>();
        var (before, left) = (income.IncomePerMinute, 6000.0);

        while (left > 0)
        {
            Player.Coins = 7000;
            game.OpenBuilding(game.Get<Advice>().MostHelpful.Group).Play(1);
            var offer = BestRow.Offer!;
            var level = offer.Level;
            left -= offer.UpgradeCost;
            game.Tap(BestRow.Button);
            Assert.Equal(level + 1, offer.Level);
        }

        Assert.True(income.IncomePerMinute > 1.8 * before, $"{before} became {income.IncomePerMinute}");
    }

    /// <summary>What helps most does not call him away from what he was sent for.</summary>
    [Fact]
    public void RowForWhichThePlayerWasSentIsMarkedUntilHeHasBoughtThere()
    {
        var best = game.Get<Advice>().Best!.Unit!;
        Open(best.Group);
        var wanted = Slots.Select(static slot => slot.Model!).First(unit => unit != best);
        game.OpenBuilding(best.Group, wanted).Play(1);
        Assert.Equal(wanted, BestRow.Offer);
        Assert.DoesNotContain(game.Host.Scene.All<ConeUpgrade3DButton>(), static sign => sign.IsAdvised);
        game.Tap(BestRow.Button);
        game.Play(0.5);
        Assert.Contains(game.Host.Scene.All<ConeUpgrade3DButton>(), static sign => sign.IsAdvised);
        Assert.Equal(game.Get<Advice>().Best!.Unit, BestRow.Offer);
        game.OpenBuilding(best.Group, wanted);
        game.OpenBuilding(best.Group).Play(0.5);
        Assert.Equal(game.Get<Advice>().Best!.Unit, BestRow.Offer);
    }

    /// <summary>Also from another window, for which that of the building has made room and then does not come back.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ArrowsComeBackWhenHeLeavesWithoutWhatHeWasSentFor(bool goesElsewhere)
    {
        var wanted = game.Unit(Line.Gold.Mine.Capacity);
        game.OpenBuilding(wanted.Group, wanted).Play(1);
        Assert.DoesNotContain(game.Host.Scene.All<ConeUpgrade3DButton>(), static sign => sign.IsAdvised);

        if (goesElsewhere)
        {
            game.Open<StaffCollectionView>(QueueOptions.ForceQueued, new StaffCollectionOptions());
            game.Play(1);
            game.Open<StatisticsWindowView>(QueueOptions.Force);
            game.Play(1);
        }

        game.Press(Key.Back);
        Assert.Equal(0, game.Get<IMiningWindowService>().GetOpenWindowsCount(WindowLayers.All));
        Assert.Contains(game.Host.Scene.All<ConeUpgrade3DButton>(), static sign => sign.IsAdvised);
    }

    [Theory]
    [InlineData(540, 960)]
    [InlineData(1280, 720)]
    public void PlatesOfTheSiteNeverStandInARowWithTheCounters(int width, int height)
    {
        game.Host.Screen.Resize(width, height);
        game.Play(0.5);
        var row = Area.Of(game.Host.Scene.All<CounterBar>().Single().Coins).Low.Y;
        var start = CameraMovementByFingerInsideBounds.I!.Spot;
        var seen = 0;

        for (var south = 0; south <= 60; south += 4)
        {
            CameraMovementByFingerInsideBounds.I.ShowInMiddle(start + new Vector3(0, 0, south), 10_000);
            game.Play(0.5);
            var plates = game.Host.Scene.All<StorePlate>().Where(static plate => ((WorldPin)plate.Parent!).Alpha > 0).ToList();
            Assert.All(plates, plate => Assert.True(Area.Of(plate).High.Y < row, $"{plate.Text} at {south}"));
            seen += plates.Count;
        }

        Assert.NotEqual(0, seen);
    }

    /// <summary>Beside a window the view goes so near that anything may lie behind the buttons.</summary>
    [Fact]
    public void PlateThatAButtonWouldCutIsNotSeen()
    {
        game.Host.Screen.Resize(1280, 720);
        game.Play(0.5);
        var mission = Area.Of(game.Host.Scene.All<HudFrame>().Single().Mission);
        var plate = game.Host.Scene.All<StorePlate>().First(static plate => plate.IsActive);
        var camera = CameraPilot.I!;

        foreach (var (place, isSeen) in ((Vector2, bool)[])[(mission.High, false), (mission.High + new Vector2(0, 100), true)])
        {
            var way = camera.WayPast(place - plate.Get<GivesWay>()!.PinPlace, camera.Zoom.Size);
            camera.Fly(Leg.Exactly(new Viewpoint(camera.Mover.Spot + way, camera.Zoom.Size), secondsToGo: 0.1, secondsToStay: 1));
            game.Play(0.6);
            Assert.Equal(isSeen, ((WorldPin)plate.Parent!).Alpha > 0.5f);
        }
    }

    /// <summary>The arrow stays over its building. Where that is out of sight, a sign at the edge points there, and clears all others.</summary>
    [Theory]
    [InlineData(540, 960)]
    [InlineData(1280, 720)]
    public void BuildingThatHelpsIsFoundWhereverThePlayerLooks(int width, int height)
    {
        game.Host.Screen.Resize(width, height);
        var best = game.Get<Advice>().MostHelpful.Group;
        var arrow = game.SignOf(best);
        var building = arrow.Get<ConeUpgrade3DButton>()!.Building.SceneObject.WorldPosition;
        var pointer = game.Host.Scene.All<PointerSign>().Single();

        // He also turns round before the last sign has left.
        foreach (var (way, seconds, isSeen) in ((Vector3, double, bool)[])[
            (new(22, 0, 0), 1, true), (new(130, 0, 0), 1, false), (default, 0.2, true), (new(130, 0, 0), 1, false), (new(0, 0, -90), 1, false)])
        {
            CameraMovementByFingerInsideBounds.I!.ShowInMiddle(building + way, 10_000);
            game.Play(seconds);
            Assert.Equal(isSeen, ((WorldPin)arrow.Parent!).Alpha > 0.5f);

            if (!isSeen)
            {
                var place = Area.Of(pointer);
                Assert.True(pointer.IsActive, $"{way}");
                Assert.Equal(Vector2.Zero, place.WayInto(game.Get<IMiningWindowService>().SeenSite));
                Assert.All(
                    game.Host.Scene.All<TakesRoom>().Select(static sign => sign.SceneObject)
                        .Where(static sign => sign.IsActive && sign.Parent is not WorldPin { Alpha: 0 }),
                    sign => Assert.Equal(0, Area.Of(sign).Common(place)));
            }
        }

        game.Tap(pointer);
        game.Play(2);
        Assert.Equal(best, Tiers.CurrentUpgradeGroup);
        Assert.True(FreeCanvas.BesideWindow.Covers(game.Host.Canvas.FromWorld(building, Camera.Main!)));
        Assert.False(pointer.IsActive);

        // He does not get lost again.
        game.Close(WindowLayers.Window);
        game.Play(3);
        Assert.Equal(CameraPilot.I!.Home, CameraPilot.I.Here);
    }

    /// <summary>Its foot may lie behind the mission, and its sign over that all the same.</summary>
    [Fact]
    public void WhoeverTapsAHouseAtTheEdgeComesBackToWhereHeWas()
    {
        var sign = game.SignOf(GoldMineWarehouse);
        var edge = new Vector2(0, FreeCanvas.BetweenBars.Low.Y - 20);
        var way = CameraPilot.I!.WayPast(edge, CameraPilot.I.Zoom.Size);
        CameraMovementByFingerInsideBounds.I!.ShowInMiddle(sign.Get<ConeUpgrade3DButton>()!.Building.SceneObject.WorldPosition + way, 10_000);
        game.Play(1);
        var view = CameraPilot.I.Here;
        game.Tap(sign);
        game.Play(2);
        Assert.Equal(GoldMineWarehouse, Tiers.CurrentUpgradeGroup);
        Assert.NotEqual(view, CameraPilot.I.Here);
        game.Close(WindowLayers.Window);
        game.Play(2);
        Assert.Equal(view.Spot, CameraPilot.I.Here.Spot);
    }

    /// <summary>What helps most may be for sale in another building of the line.</summary>
    [Fact]
    public void TabLeadsToWhatHelps()
    {
        Open(GoldMineWarehouse);
        var tab = Assert.Single(game.Host.Scene.All<TabToggleResizeable>(), static tab => tab.IsAdvised);
        game.Tap(tab);
        game.Play(0.5);
        Assert.Equal(game.Get<Advice>().Best!.Unit, BestRow.Offer);
        Assert.False(tab.IsAdvised);
    }

    /// <summary>His dumpers wait for room in the mine, and nothing that the warehouse sells helps as much.</summary>
    [Fact]
    public void TabSaysWhatItsBuildingDoesForTheNarrowestOne()
    {
        game.Unit(Line.Gold.Mine.Speed).Level = 5;
        game.Unit(Line.Gold.Refinery.Speed).Level = 4;
        game.Unit(Line.Gold.OreVehicles.Amount).Level = 3;
        game.Unit(Line.Gold.Lorries.Amount).Level = 2;
        Open(GoldMineWarehouse);
        Assert.Equal(Line.Gold.Warehouse, game.Get<SoftCurrencyIncomeModel>().FindBottleneck(Line.Gold));
        var tab = Assert.Single(game.Host.Scene.All<TabToggleResizeable>(), static tab => tab.IsAdvised);
        Assert.Equal(AbilityText.OfIncome(game.Get<Advice>().Best!.Gain), tab.Note!.Text);
        Assert.Single(game.Host.Scene.All<TabToggleResizeable>().Where(other => other != tab).Select(static other => other.Note!.Box).Distinct());

        // The statistics send him there as well.
        game.Get<TransportFullSignal>().Dispatch(true, GoldMine);
        game.Get<TransportFullSignal>().Dispatch(true, GoldMine);
        game.Open<StatisticsWindowView>(QueueOptions.Force);
        game.Play(1);
        Assert.Contains($"Full! {game.Get<Advice>().Best!.Building.Look.Title} first", Window!.SceneObject.Texts());
    }

    /// <summary>So whoever buys something that brings no coins yet sees what it is good for.</summary>
    [Fact]
    public void TabsTellWhatEachBuildingLetsThrough()
    {
        Open(GoldMine);
        var income = game.Get<SoftCurrencyIncomeModel>();
        var tabs = game.Host.Scene.All<TabToggleResizeable>().ToList();
        var before = tabs[0].Note!.Text;
        game.Unit(UpgradeTypes.GoldMineExcavatorBw).Level++;
        game.Play(3);

        Assert.NotEqual(before, tabs[0].Note!.Text);
        Assert.All(Line.Gold.Chain.Zip(tabs), pair => Assert.Equal(
            pair.Second.IsAdvised ? AbilityText.OfIncome(game.Get<Advice>().Best!.Gain) : AbilityText.PerMinute(income.MostOf(pair.First)),
            pair.Second.Note!.Text));
    }

    /// <summary>Its tabs tell of that one from then on, and the hop of a number ends in the middle.</summary>
    [Fact]
    public void TabsKeepTheirSizeWhenThePlayerTurnsToAnotherLine()
    {
        Open(GoldMine);
        game.Unit(UpgradeTypes.GoldMineExcavatorBw).Level++;
        game.Play(0.15);
        Assert.Contains(game.Host.Scene.All<TabToggleResizeable>(), static tab => tab.Note!.Scale != Vector3.One);
        Tiers.CurrentUpgradeGroup = DiamondMine;
        game.Play(0.1);
        Assert.All(game.Host.Scene.All<TabToggleResizeable>(), static tab => Assert.Equal(Vector3.One, tab.Note!.Scale));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhatBringsNoCoinsLiftsItsTabForAWhile(bool looksElsewhere)
    {
        game.Unit(Building.Of(GoldMine).Speed).Level = 3;
        Player.Coins = 1e6;
        Open(GoldMine);
        var (row, note) = (RowOf(Slots.First()), game.Host.Scene.All<TabToggleResizeable>().First().Note!);
        var before = game.Get<SoftCurrencyIncomeModel>().MostOf(Building.Of(GoldMine));
        Assert.False(row.Button.IsFair);
        game.Tap(row.Button);
        game.Play(1);
        var coins = game.Get<SoftCurrencyIncomeModel>().MostOf(Building.Of(GoldMine));
        Assert.Equal(AbilityText.OfClimb(before, coins), note.Text);

        // The exchange has no tabs.
        if (looksElsewhere)
        {
            Tiers.CurrentUpgradeGroup = UpgradeGroups.Exchange;
            game.Play(0.5);
            Tiers.CurrentUpgradeGroup = GoldMine;
        }

        game.Play(2);
        Assert.Equal(AbilityText.PerMinute(coins), note.Text);
    }

    /// <summary>The arrow over the site leads elsewhere then, and a second answer would only confuse.</summary>
    [Fact]
    public void NothingNamesABuildingOfALineWhileTheExchangeHelpsMost()
    {
        var advice = game.Get<Advice>();

        while (advice.Best!.Building.Line != null)
        {
            advice.Best.Unit!.Level++;
            game.Play(0.1);
        }

        Open(GoldMine);
        var tabs = game.Host.Scene.All<TabToggleResizeable>().ToList();
        Assert.DoesNotContain(tabs, static tab => tab.IsAdvised);
        Assert.Single(tabs.Select(static tab => tab.Note!.Box).Distinct());

        // That the warehouse is full remains true.
        game.Get<TransportFullSignal>().Dispatch(true, GoldMine);
        game.Get<TransportFullSignal>().Dispatch(true, GoldMine);
        game.Open<StatisticsWindowView>(QueueOptions.Force);
        game.Play(1);
        Assert.Contains("Full!", Window!.SceneObject.Texts());
    }

    /// <summary>On an upright screen little of the site is seen there.</summary>
    [Fact]
    public void ArrowsAboveAWindowRepeatNoneOfItsTabs()
    {
        Open(GoldMine);
        Assert.All(Line.Gold.Chain, building => Assert.Equal(0, ((WorldPin)game.SignOf(building.Group).Parent!).Alpha));
        Window!.Hide();
        game.Play(1);
        Assert.Equal(1, ((WorldPin)game.SignOf(GoldMine).Parent!).Alpha);
    }

    [Fact]
    public void RowThatHelpsIsFoundWhereverItsListIs()
    {
        Open(GoldMine);
        var list = game.Host.Scene.All<PaperList>().Single();
        var sign = game.Host.Scene.First<TierHead>()!.GetAllBelow<Row>().Single(static row => row.Anchor == Anchor.TopRight);
        Assert.False(sign.IsActive);
        list.Scrolled = 0;
        game.Play(0.1);
        game.Tap(sign);
        game.Play(0.5);
        Assert.Equal(Vector2.Zero, Area.Of(BestRow.Button).WayInto(Area.Of(list)));
        Assert.False(sign.IsActive);
    }

    /// <summary>His hand goes where a row was. Only when the window opens it is where what helps most is seen.</summary>
    [Fact]
    public void TabsBringListsBackAsThePlayerLeftThem()
    {
        PaperList List() => game.Host.Scene.All<PaperList>().Single();
        Open(GoldMine);
        List().Scrolled = 0;
        game.Tap("Refinery");
        game.Play(1);
        List().Scrolled = 0;
        game.Tap("Mine");
        game.Play(1);
        Assert.Equal(0, List().Scrolled);
        game.Tap("Refinery");
        game.Play(1);
        Assert.Equal(0, List().Scrolled);
        game.Close(WindowLayers.Window);

        game.Play(1);

        // A window that has just opened is looked at first.
        Open(GoldMine);
        game.Play(0.5);
        Assert.Equal(Vector2.Zero, Area.Of(BestRow.Button).WayInto(Area.Of(List())));
        game.Close(WindowLayers.Window);
        game.OpenBuilding(UpgradeGroups.GoldRefinery).Play(1);
        Assert.Equal(1, List().Scrolled);
    }

    /// <summary>It is the last one that is seen there, and his hand knows it.</summary>
    [Fact]
    public void ListStaysWhereItsBestPriceIsSeen()
    {
        game.Host.Screen.Resize(1280, 720);
        var dumpers = game.Unit(Line.Gold.OreVehicles.Amount);
        (dumpers.Level, game.Unit(Line.Gold.Lorries.Amount).Level) = (3, 2);
        game.Get<ShowBuildingSignal>().Dispatch(GoldMineWarehouse, dumpers);
        game.Play(1);
        Assert.Equal(dumpers, BestRow.Offer);
        Assert.Equal(1, game.Host.Scene.All<PaperList>().Single().Scrolled);
    }

    /// <summary>He would buy something that he did not mean.</summary>
    [Fact]
    public void NoRowMovesAwayFromThePlayersFinger()
    {
        Player.Coins = 1e9;
        Open(GoldMineWarehouse);
        game.Tap(ButtonOf(game.Host.Scene.All<UiWarehouseUpgradesSlot>().ElementAt(2)));
        game.Tap(ButtonOf(game.Host.Scene.All<UiWarehouseUpgradesSlot>().ElementAt(3)));
        var list = game.Host.Scene.All<PaperList>().Single();
        List<UpgradeRow> rows =
            [.. game.Host.Scene.All<UpgradeRow>().Where(static row => row.Offer != null).OrderBy(static row => Area.Of(row).Centre.Y)];
        game.Get<Advice>().Errand = rows[^1].Offer;
        game.Play(5);
        list.Scrolled = 1;
        game.Tap(list);
        game.Get<Advice>().Errand = rows[0].Offer;
        game.Play(10);
        Assert.Equal(1, list.Scrolled);
    }

    /// <summary>He reads on from there: what helps most may be at the other end, where a sign leads.</summary>
    [Fact]
    public void ListGoesNoFurtherThanToTheClosestPriceAfterTheLastLevelOfARow()
    {
        Player.Coins = 1e9;
        Open(GoldMine);
        var list = game.Host.Scene.All<PaperList>().Single();
        var last = game.Host.Scene.All<UpgradeRow>().Last(static row => row.Offer != null);
        list.Scrolled = 0;
        game.Play(0.1);
        Assert.False(IsSeen(last));
        LeadOn();
        Assert.Equal((true, false), (IsSeen(last), IsSeen(BestRow)));
        var place = list.Scrolled;
        LeadOn();
        Assert.Equal(place, list.Scrolled);

        void LeadOn()
        {
            game.Get<RowPeakSignal>().Dispatch();
            game.Play(1.5);
        }

        bool IsSeen(UpgradeRow row) => Area.Of(row.Button).WayInto(Area.Of(list)) == Vector2.Zero;
    }

    /// <summary>However many rows above that have given all they had.</summary>
    [Fact]
    public void WindowOpensWhereSomethingIsForSale()
    {
        game.Host.Screen.Resize(540, 960);
        (Player.Level, Player.Coins) = (2, 1e9);
        var units = game.Get<EnvironmentModel>();
        units.GetUnitModelsByTier(GoldMine, 1, includeNextTier: true).ForEach(Purchases.BuyFirstTier);
        Tiers.UpgradeTierLevel(GoldMine);
        units.GetUnitModelsByTier(GoldMine, 2, includeNextTier: true)[..^1].ForEach(static unit => unit.Level = unit.AmountInTiers(2));
        Open(GoldMine);
        game.Play(0.5);
        var list = game.Host.Scene.All<PaperList>().Single();
        Assert.True(IsPriceSeen());
        list.Scrolled = 1;
        Assert.False(IsPriceSeen());

        bool IsPriceSeen() => game.Host.Scene.All<UpgradeRow>()
            .Any(row => row.Offer != null && Area.Of(row.Button).WayInto(Area.Of(list)) == Vector2.Zero);
    }

    [Fact]
    public void LargestSignStandsWherePurchasesHelpMost()
    {
        UpgradeGroups Largest() =>
            game.Host.Scene.All<ConeUpgrade3DButton>().MaxBy(cone => cone.SceneObject.Scale.X)!.UpgradeGroup;

        var units = game.Get<EnvironmentModel>();
        Assert.Equal(GoldMine, Largest());

        // He is not sent on as long as the mine sells something good.
        units.SelectUnitModelsByGroup(GoldMine).ForEach(static unit => unit.Level += unit.LevelsLeftIn(1));
        units.GetUnitModel(UpgradeTypes.GoldRefineryGoldBar)!.Level = 4;
        Player.Coins++;
        game.Play(1);
        Assert.Equal(GoldMineWarehouse, Largest());

        // Where the line has grown dear the exchange offers more.
        BuyOutGoldLine();
        Player.Coins++;
        game.Play(1);
        Assert.Equal(UpgradeGroups.Exchange, Largest());
    }

    private void BuyOutGoldLine()
    {
        var units = game.Get<EnvironmentModel>();

        foreach (var unit in Line.Gold.Chain.SelectMany(building => units.SelectUnitModelsByGroup(building.Group)))
        {
            while (!unit.IsTierFinished(1) && !unit.IsMax)
            {
                unit.Level++;
            }
        }
    }
}
