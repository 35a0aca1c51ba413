using System.Numerics;
using Engine.Canvas;
using Engine.Input;
using Engine.Picture;
using Engine.Scene;
using Player;
using Shaftwell.Cameras;
using Shaftwell.Hud;
using Shaftwell.Production;
using Shaftwell.Progression;
using Shaftwell.Scene;
using Shaftwell.Ui;
using Shaftwell.Upgrades;
using Shaftwell.Vehicles;

namespace GameTests.Upgrades;

public sealed class PurchaseEchoTests : IDisposable
{
    private readonly GameRun game = GameRun.OfRichPlayer();

    private NewsPlate Sign => Assert.Single(game.Host.Scene.All<HUDGainView>()).SceneObject.Children.OfType<NewsPlate>().Single();

    public void Dispose() => game.Dispose();

    /// <summary>A thing that nobody answers for would be bought without joy. A new trolley is there itself.</summary>
    [Fact]
    public void EverythingThatIsSoldIsAnsweredOnTheSite()
    {
        game.Play(8);
        var things = game.Host.Scene.All<IImproved>().ToList();
        Assert.DoesNotContain(
            Building.All.SelectMany(static building => building.Upgrades)
                .Where(static kind => kind.Type != UpgradeTypes.MiniMineTrolleyAmount)
                .Select(kind => game.Unit(kind.Type)),
            unit => !things.Exists(thing => thing.IsImprovedBy(unit)));
    }

    /// <summary>Whoever buys on sees it leap now and then, and not tremble.</summary>
    [Fact]
    public void HouseLeapsOnceASecondWhileThePlayerBuysOn()
    {
        game.Play(8);
        game.OpenBuilding(UpgradeGroups.Exchange).Play(2);
        var leaps = new HashSet<double>();
        game.Host.Scene.All<UpgradedBuilding>().Single(static house => house.Group == UpgradeGroups.Exchange)
            .Rejoiced.Add(() => leaps.Add(game.Host.Clock.Time));

        for (var i = 0; i < 3; i++)
        {
            game.Unit(UpgradeTypes.GoldMine_Exchange_UnloadingManagement).Buy(spendMoney: false);
            game.Play(0.6);
        }

        Assert.Equal(2, leaps.Count);
    }

    /// <summary>Else the player would see only that it is there, and not how it comes.</summary>
    [Fact]
    public void NewPartTakesItsPlaceWhenTheViewIsThere()
    {
        game.Play(8);
        game.OpenBuilding(UpgradeGroups.GoldRefinery).Play(4);
        game.Unit(Line.Gold.Refinery.Speed).Buy(spendMoney: false);
        game.Play(0.25);
        var parts = game.Host.Scene.All<Smelter>().Single().GetAllBelow<Extra>();
        var before = parts.ConvertAll(static part => part.Position.Y);
        game.Play(1);
        Assert.True(parts.Zip(before).Max(static pair => pair.Second - pair.First.Position.Y) > 2);
    }

    /// <summary>A new vehicle has the view before it, and a later purchase may take that from it. But it never rejoices unseen without need.</summary>
    [Fact]
    public void EachPurchaseRejoicesWhenTheViewHasComeOrGoesOnWithoutIt()
    {
        game.Host.Screen.Resize(1280, 720);
        game.Play(8);
        game.OpenBuilding(UpgradeGroups.GoldMineWarehouse).Play(5);
        var exchange = UpgradedBuilding.Find(UpgradeGroups.Exchange)!;
        List<bool> leaps = [];
        exchange.Rejoiced.Add(() => leaps.Add(
            game.Get<IMiningWindowService>().FreeSite.Covers(game.Host.Canvas.FromWorld(exchange.Top, Camera.Main!))));
        game.Unit(Line.Gold.OreVehicles.Amount).Buy(spendMoney: false);
        game.Play(0.9);
        game.Unit(UpgradeTypes.ExchangeCoinsTrading).Buy(spendMoney: false);
        game.Play(3);
        Assert.Equal([true], leaps);

        game.Unit(Line.Gold.OreVehicles.Amount).Buy(spendMoney: false);
        game.Play(0.9);
        game.Unit(UpgradeTypes.ExchangeCoinsTrading).Buy(spendMoney: false);
        game.Play(0.1);
        game.Unit(Line.Gold.Mine.Speed).Buy(spendMoney: false);
        game.Play(0.1);
        Assert.Equal([true, false], leaps);
    }

    /// <summary>However slow the machine is, no ring opens around something from which the view then moves on.</summary>
    [Theory]
    [InlineData(UpgradeTypes.GoldRefineryDumperAmount, false, 0.02)]
    [InlineData(UpgradeTypes.GoldRefineryDumperAmount, false, 0.14)]
    [InlineData(UpgradeTypes.GoldRefineryDumperAmount, false, 0.3)]
    [InlineData(UpgradeTypes.GoldRefineryDumperAmount, true, 0.02)]
    [InlineData(UpgradeTypes.GoldRefineryDumperAmount, true, 0.14)]
    [InlineData(UpgradeTypes.GoldMineExcavatorBw, false, 0.14)]
    [InlineData(UpgradeTypes.GoldMineExcavatorBw, true, 0.02)]
    public void FeastBeginsAsSoonAsTheViewRests(UpgradeTypes type, bool closesWindow, double frame)
    {
        game.Host.Screen.Resize(1280, 720);
        game.Play(8);
        game.OpenBuilding(UpgradeGroups.GoldRefinery).Play(5);
        var cheer = Assert.Single(game.Host.Scene.All<Cheer>());
        game.Unit(type).Buy(spendMoney: false);
        game.Play(frame, frame);

        if (closesWindow)
        {
            game.Host.Input.Press(Key.Back);
        }

        var begin = game.Host.Clock.Time;

        while (cheer.GetAllBelow<Halo>().Count == 0)
        {
            Assert.InRange(game.Host.Clock.Time - begin, 0, 0.5 + frame);
            game.Play(frame, frame);
        }

        var view = CameraPilot.I!.Zoom.Size;
        game.Play(0.6, frame);
        Assert.Equal(view, CameraPilot.I.Zoom.Size, 0.001f);
    }

    /// <summary>He has the view then, and nobody knows whether he will ever come back.</summary>
    [Fact]
    public void FeastWaitsForNobodyWhoDragsTheMapAway()
    {
        game.Host.Screen.Resize(1280, 720);
        game.Play(8);
        game.OpenBuilding(UpgradeGroups.GoldMineWarehouse).Play(5);
        var cheer = Assert.Single(game.Host.Scene.All<Cheer>());
        game.Unit(UpgradeTypes.GoldRefineryDumperAmount).Buy(spendMoney: false);
        game.Host.Input.TouchDown(0, new Vector2(400, 300));
        game.Play(0.04);
        game.Host.Input.TouchMove(0, new Vector2(300, 300));
        game.Play(0.1);
        Assert.Single(cheer.GetAllBelow<Halo>());
    }

    /// <summary>That comes down from above, and its machine digs on meanwhile.</summary>
    [Fact]
    public void RingStaysAroundTheNewPart()
    {
        game.Play(8);
        game.OpenBuilding(UpgradeGroups.GoldMine).Play(4);
        game.Unit(Line.Gold.Mine.Speed).Buy(spendMoney: false);
        game.Play(0.6);
        var ring = Assert.Single(Assert.Single(game.Host.Scene.All<Cheer>()).GetAllBelow<Halo>());
        var part = Assert.IsType<Extra>(WorldPin.FindTarget(ring));
        var mesh = part.Get<Model>()!.Mesh!;

        for (var i = 0; i < 6; i++)
        {
            game.Play(0.1);
            var place = Vector3.Transform((mesh.Low + mesh.High) / 2, part.WorldMatrix);
            var spot = game.Host.Canvas.FromWorld(place, Camera.Main!);
            Assert.Equal(0, Vector2.Distance(spot, new Vector2(ring.WorldPosition.X, ring.WorldPosition.Y)), 1f);
        }
    }

    /// <summary>It rejoices only when it has what was bought for it.</summary>
    [Fact]
    public void StoreIsHeapedUpAsHighAsItsNewWallsAllow()
    {
        game.Play(8);
        game.OpenBuilding(UpgradeGroups.GoldMine).Play(4);
        var trough = game.Host.Scene.All<OreTrough>()
            .MinBy(static trough => Vector3.Distance(trough.WorldPosition, SiteMap.Ground(Places.OreTrough.Spot)))!;
        List<float> heights = [];

        for (var i = 0; i < 3; i++)
        {
            game.Unit(Line.Gold.Mine.Capacity).Buy(spendMoney: false);
            game.Play(4);
            heights.Add(trough.Children.OfType<RocksProgress>().First().Scale.Y);
        }

        Assert.Equal(heights.Distinct().Order(), heights);
    }

    /// <summary>A trifle is no such feast as what nearly doubles the income.</summary>
    [Fact]
    public void JoyFollowsTheCoinsThatAPurchaseBrings()
    {
        using var begun = new GameRun(hasSite: true, player: new() { Level = 2, Soft = 5000 });
        begun.Play(8);
        var witness = new Witness();
        begun.Host.Scene.Add(new SceneObject("Witness") { witness }.At(new Vector3(1000)));
        begun.OpenBuilding(UpgradeGroups.Exchange).Play(2);
        var speed = begun.Unit(UpgradeTypes.ExchangeLorriesMoveSpeed);

        while (!speed.IsTierFinished(1))
        {
            speed.Buy(spendMoney: false);
            begun.Play(2);
        }

        Assert.Equal([Feast.Small], witness.Feasts.Distinct());

        // The furnace melts three times as much, but nobody digs that.
        begun.Unit(Line.Gold.Refinery.Speed).Buy(spendMoney: false);
        begun.Play(2);
        Assert.Equal(Feast.Small, witness.Feasts[^1]);
        Assert.Contains(begun.Texts(), static text => text == "Melting × 3\nNext: Mine");
        begun.Unit(Line.Gold.Mine.Speed).Buy(spendMoney: false);
        begun.Play(0.5);
        Assert.Equal(Feast.Triumph, witness.Feasts[^1]);
    }

    /// <summary>Two of them would lie on top of each other, and the coins of a purchase say more than what it does.</summary>
    [Theory]
    [InlineData(540, 960)]
    [InlineData(1280, 720)]
    public void OneSignIsReadAtATimeInTheOrderOfThePurchases(int width, int height)
    {
        game.Host.Screen.Resize(width, height);
        game.Play(8);
        game.OpenBuilding(UpgradeGroups.Exchange).Play(2);
        var sum = game.Host.Scene.First<IncomeSum>()!;
        List<string> read = [];
        game.Unit(UpgradeTypes.ExchangeCoinsTrading).BuyFirstTier();
        game.Play(0.3);
        game.Unit(Line.Gold.Mine.Capacity).Buy(spendMoney: false);

        for (var i = 0; i < 50; i++)
        {
            var word = game.Host.Scene.All<HUDGainView>().Any();
            Assert.False(sum.IsRead && word);
            read.Add(sum.IsRead ? "coins" : word ? "word" : "");
            game.Play(0.1);
        }

        Assert.Equal(["coins", "word"], read.Where(static sign => sign.Length > 0).Distinct());
    }

    /// <summary>Whoever sees coins fly out of his new mine waits for them in vain: it earns more only with what he buys there next.</summary>
    [Fact]
    public void NoCoinsFlyOutOfANewTier()
    {
        game.Play(8);
        game.OpenBuilding(UpgradeGroups.GoldMine).Play(2);
        game.Get<TiersModel>().UpgradeTierLevel(UpgradeGroups.GoldMine);
        var stars = 0;

        for (var i = 0; i < 50; i++)
        {
            game.Play(0.1);
            var pieces = game.Host.Scene.All<Cheer>().SelectMany(static cheer => cheer.GetAllBelow<StarBurst>())
                .SelectMany(static burst => burst.Children.OfType<Image>()).ToList();
            stars += pieces.Count;
            Assert.DoesNotContain(pieces, static piece => piece.Sprite == Icons.Coin);
        }

        Assert.NotEqual(0, stars);
    }

    /// <summary>Also while he still reads what the one before has brought.</summary>
    [Fact]
    public void AllOfTheSiteRejoicesAtEachPurchaseThatBringsSoMuch()
    {
        using var begun = new GameRun(hasSite: true, player: new() { Level = 2, Soft = 5000 });
        begun.Host.Screen.Resize(1280, 720);
        begun.Play(8);
        begun.Unit(Line.Gold.Refinery.Speed).Level++;
        begun.OpenBuilding(UpgradeGroups.Exchange).Play(2);
        Buy(UpgradeTypes.ExchangeCoinsTrading, 14);
        begun.Play(2);
        var before = ListJoy();
        Buy(Line.Gold.Mine.Speed, 1);
        begun.Play(1);
        Assert.NotEmpty(ListJoy().Except(before));

        List<SceneObject> ListJoy() => [.. begun.Host.Scene.All().Where(static thing => thing.Name == "Joy")];

        void Buy(UpgradeTypes type, int levels)
        {
            for (var i = 0; i < levels; i++)
            {
                begun.Unit(type).Buy(spendMoney: false);
            }
        }
    }

    /// <summary>With it a row is full. For a trifle that is said, and not cheered like a fortune.</summary>
    [Fact]
    public void LastLevelIsNamedAndNoGreaterFeastThanWhatItBrings()
    {
        using var begun = new GameRun(hasSite: true, player: new() { Level = 2, Soft = 5000 });
        begun.Play(8);
        var witness = new Witness();
        begun.Host.Scene.Add(new SceneObject("Witness") { witness }.At(new Vector3(1000)));
        begun.Get<EnvironmentModel>().GetUnitModelsByTier(UpgradeGroups.Exchange, 1, includeNextTier: true)
            .FindAll(static unit => unit.Type != UpgradeTypes.ExchangeLorriesMoveSpeed)
            .ForEach(static unit => unit.Level = unit.AmountInTiers(1));
        begun.OpenBuilding(UpgradeGroups.Exchange).Play(2);

        while (begun.Host.Scene.All<UpgradeRow>().FirstOrDefault(static row => row.Offer != null) is { } row)
        {
            begun.Tap(row.Button);
            begun.Play(2);
        }

        Assert.Equal([Feast.Small], witness.Feasts.Distinct());
        Assert.Contains(begun.Texts(), static text => text.StartsWith("Max! Lorry speed +"));
    }

    /// <summary>What they can do more stands over one of them.</summary>
    [Fact]
    public void AllVehiclesShootOffWhenTheirFleetGetsFaster()
    {
        game.Play(8);
        game.Unit(UpgradeTypes.GoldRefineryDumperAmount).Buy(spendMoney: false);
        game.Unit(UpgradeTypes.GoldRefineryDumperAmount).Buy(spendMoney: false);
        game.Play(20);
        game.OpenBuilding(UpgradeGroups.GoldMine).Play(2);
        var speed = game.Unit(UpgradeTypes.GoldRefineryDumpersMovingSpeed);
        var dumpers = game.Host.Scene.All<TruckBase>()
            .Where(truck => truck.Carriage.Upgrades.Contains(speed.Type)).ToList();
        Assert.Equal(3, dumpers.Count);
        Assert.All(dumpers, static dumper => Assert.False(dumper.Pace.IsHurrying));
        speed.BuyFirstTier();
        game.Play(1);
        Assert.All(dumpers, static dumper => Assert.True(dumper.Pace.IsHurrying));
        var word = (WorldPin)Assert.Single(game.Host.Scene.All<HUDGainView>()).SceneObject;
        Assert.Contains(dumpers, dumper => Vector3.Distance(dumper.Top, word.Spot) < 3);
    }

    /// <summary>The store says over its plate what all of it brings, and opens a cell for each level until none is left.</summary>
    [Fact]
    public void RoomThatIsBoughtInOneGoIsSeenAsASum()
    {
        game.Play(8);
        game.OpenBuilding(UpgradeGroups.GoldMine).Play(5);
        var room = game.Unit(UpgradeTypes.GoldMineLargeMine);
        var trough = game.Host.Scene.All<OreTrough>()
            .MinBy(static trough => Vector3.Distance(trough.WorldPosition, SiteMap.Ground(Places.OreTrough.Spot)))!;
        var cells = trough.Children.OfType<RocksProgress>().ToList();
        var before = room.Ability;
        Assert.Equal(1, CountHeaps());

        for (var level = 1; level < 3; level++)
        {
            room.Buy(spendMoney: false);
            game.Play(0.5);
            Assert.StartsWith($"Ore store × {room.Ability / before:0}\n", Sign.Text);
            Assert.Equal(1 + level, CountHeaps());
        }

        // Whoever comes back to it later has read that.
        game.Play(4);
        room.Buy(spendMoney: false);
        game.Play(0.5);
        Assert.StartsWith("Max! Ore store × 3\n", Sign.Text);

        int CountHeaps() => cells.Count(static cell => cell.Children.Single().IsActive);
    }

    /// <summary>When the whole site rejoices, ore that comes from nowhere and is gone in a moment looks like a fault.</summary>
    [Fact]
    public void StoreIsHeapedUpForItsOwnRoomOnly()
    {
        game.Play(8);
        game.OpenBuilding(UpgradeGroups.GoldRefinery).Play(2);
        var room = game.Unit(Line.Gold.Refinery.Capacity);
        var store = game.Get<ImprovedThings>().Find(room)[0];
        var heap = ((Component)store).SceneObject.Children.OfType<RocksProgress>().First();
        var usual = heap.Scale.Y;
        store.Rejoice(Feast.Huge);
        game.Play(0.1);
        Assert.Equal(usual, heap.Scale.Y);
        room.Buy(spendMoney: false);
        game.Play(0.5);
        Assert.True(heap.Scale.Y > 1.2f * usual);
    }

    /// <summary>Otherwise they would leave nothing but a number.</summary>
    [Theory]
    [InlineData(UpgradeTypes.DumperAccelerationDuration, "Turbo")]
    [InlineData(UpgradeTypes.GoldMine_Refinery_GoldenFever, "Turbo")]
    [InlineData(UpgradeTypes.GoldRefineryDumpersUnloadSpeed, "Turbo")]
    [InlineData(UpgradeTypes.GoldMine_Exchange_LoadingOptimization, "Turbo")]
    [InlineData(UpgradeTypes.GemsPerTime, "Yield")]
    [InlineData(UpgradeTypes.GoldMineGoldOre, "Yield")]
    public void WhatMakesNothingLargerIsDemonstratedAtOnce(UpgradeTypes type, string sight)
    {
        game.Play(8);
        var unit = game.Unit(type);
        game.OpenBuilding(unit.Group).Play(2);
        Assert.DoesNotContain(game.Host.Scene.All<Component>(), IsSight);
        unit.Buy(spendMoney: false);
        game.Play(0.25);
        Assert.Contains(game.Host.Scene.All<Component>(), IsSight);
        game.Play(4);
        Assert.DoesNotContain(game.Host.Scene.All<Component>(), IsSight);

        bool IsSight(Component part) => part.SceneObject.Name == sight || part.SceneObject.Parent?.Name == sight;
    }

    /// <summary>Gains that belong to vehicles, stores or machines must not pile up over a roof.</summary>
    [Fact]
    public void HouseAnswersOnlyForWhatIsDoneInIt()
    {
        game.Play(8);
        var things = game.Host.Scene.All<IImproved>().ToList();
        var ofHouses = Building.All.SelectMany(static building => building.Upgrades)
            .Where(kind => things.Where(thing => thing.IsImprovedBy(game.Unit(kind.Type))).All(thing => thing is UpgradedBuilding))
            .Select(static kind => kind.Type);
        Assert.Equal(
            [
                .. Line.All.SelectMany(static line => line == Line.Gold
                    ? [line.Refinery.Leftovers]
                    : new[] { line.Refinery.Speed, line.Refinery.Leftovers, line.Refinery.OrePerProduct }),
                UpgradeTypes.MiniMineNewMiners,
                UpgradeTypes.MiniMineNewTools,
                UpgradeTypes.MiniMineTrolleyAmount,
                UpgradeTypes.Diamond_ChanceToReceiveDoubleDiamondsAmount,
                UpgradeTypes.ExchangeCoinsTrading,
                UpgradeTypes.BonusCoinsPerTime,
                UpgradeTypes.GoldMine_Exchange_MiracleDeal,
            ],
            ofHouses.Append(UpgradeTypes.None).ToHashSet());
    }

    /// <summary>The earlier one fades where it is, instead of rising into the other.</summary>
    [Fact]
    public void GainsOverOnePlaceDoNotCoverEachOther()
    {
        game.Play(9);
        var place = game.Host.Scene.All<UpgradedBuilding>().First(static house => house.Group == UpgradeGroups.Exchange).Top;
        CameraMovementByFingerInsideBounds.I!.ShowInMiddle(place, 1000);
        game.Play(1);
        game.Get<IHUDService>().GetElement("purchase_gain", place)!.SetText("+20%");
        game.Play(0.4);
        game.Get<IHUDService>().GetElement("purchase_gain", place)!.SetText("+25");

        for (var i = 0; i < 10; i++)
        {
            game.Play(0.1);
            var signs = game.Host.Scene.All<HUDGainView>()
                .Select(static sign => Area.Of(sign.SceneObject.Children.OfType<NewsPlate>().Single())).ToList();
            Assert.True(signs.Count < 2 || signs[0].Common(signs[1]) == 0);
        }
    }

    [Fact]
    public void ArrowsStandBesidePlatesAndNewsAbove()
    {
        game.Play(9);
        var arrows = game.Host.Scene.All<ConeUpgrade3DButton>().Where(static arrow => arrow.IsDisplaying).ToList();
        var plates = game.Host.Scene.All<StorePlate>().ToList();
        Assert.NotEmpty(plates);
        Assert.All(arrows, arrow => Assert.All(
            plates, plate => Assert.Equal(0, Area.Of(arrow.SceneObject).Common(Area.Of(plate)))));

        foreach (var type in (UpgradeTypes[])[
            UpgradeTypes.GoldRefineryGoldBar, UpgradeTypes.Diamond_Refinery_DiamondsProductionSpeed,
            UpgradeTypes.ruby_mining_speed, UpgradeTypes.emerald_excavator_mining_speed])
        {
            var unit = game.Unit(type);
            var thing = game.Host.Scene.All<IImproved>().First(thing => thing.IsImprovedBy(unit));
            CameraMovementByFingerInsideBounds.I!.ShowInMiddle(thing.Top, 1000);
            game.Play(1);
            game.Get<IHUDService>().GetElement("purchase_gain", thing.Top)!.SetText("+216 ore / min");
            game.Play(0.4);
            var sign = Area.Of(Sign);
            Assert.All(
                plates.Where(static plate => Area.Of(plate).WayInto(FreeCanvas.BetweenButtons) == Vector2.Zero),
                plate => Assert.Equal((0, 1), (Area.Of(plate).Common(sign), ((WorldPin)plate.Parent!).Alpha)));
            game.Play(2);
        }
    }

    [Fact]
    public void ArrowLeavesWhileNewsIsReadInItsPlace()
    {
        game.Play(9);
        CameraMovementByFingerInsideBounds.I!.ShowInMiddle(UpgradedBuilding.Find(UpgradeGroups.Exchange)!.Top, 1000);
        game.Play(1);
        var sign = game.SignOf(UpgradeGroups.Exchange);
        var arrow = (WorldPin)sign.Parent!;
        Assert.Equal(1, arrow.Alpha);
        var ray = Camera.Main!.RayThrough(game.MiddleOf(sign));
        game.Get<IHUDService>().GetElement("purchase_gain", ray.At(-ray.Origin.Y / ray.Direction.Y))!.SetText("+216 ore / min");
        game.Play(0.4);
        Assert.Equal(0, arrow.Alpha);
        game.PlayUntil(() => arrow.Alpha == 1);
    }

    [Theory]
    [InlineData(1280, 800)]
    [InlineData(2560, 1080)]
    [InlineData(540, 960)]
    public void SignsStandBesideTheButtonsOfTheScreen(int width, int height)
    {
        game.Host.Screen.Resize(width, height);
        game.Play(10);
        var buttons = game.Host.Scene.All<DealButton>().Where(static button => button.IsOffered)
            .Select(static button => Area.Of(button.Control.SceneObject)).ToList();
        var signs = game.Host.Scene.All<TakesRoom>().Select(static sign => sign.SceneObject)
            .Where(static sign => sign.Parent is WorldPin { Alpha: > 0 } && sign.IsActive).ToList();
        Assert.NotEmpty(buttons);
        Assert.NotEmpty(signs);
        Assert.All(signs, sign => Assert.All(buttons, button => Assert.Equal(0, Area.Of(sign).Common(button))));
    }

    [Theory]
    [InlineData(0.02f, 0.5f)]
    [InlineData(0.98f, 0.5f)]
    [InlineData(0.5f, 0.13f)]
    public void NewsAtTheEdgeOfTheScreenIsNotCutOff(float x, float y)
    {
        game.Play(8);
        game.Get<IHUDService>().GetElement("purchase_gain", PlaceSeenAt(new Vector2(x, y)))!.SetText("+216 ore / min");
        game.Play(0.4);
        var (sign, end) = (Area.Of(Sign), game.Host.Canvas.Size / 2);
        Assert.True(sign.Low.X > -end.X && sign.High.X < end.X - 170 && sign.High.Y < end.Y - 180, $"{sign} leaves {end}");
    }

    /// <summary>The purchase itself has ended it.</summary>
    [Fact]
    public void WordsGiveWayToAMissionThatIsDoneWhileTheyAreRead()
    {
        game.Host.Screen.Resize(540, 960);
        game.Play(8);
        game.OpenBuilding(UpgradeGroups.GoldMine).Play(2);
        game.Get<IHUDService>().GetElement("purchase_gain", PlaceSeenAt(new Vector2(0.5f, 0.13f)))!.SetText("+216 ore / min");
        game.Play(0.5);
        game.Get<IPrestigeService>().Missions[0].Finish();
        game.Play(0.7);
        var mission = Area.Of(game.Host.Scene.First<PrestigeMissionsView>()!.Panel);
        Assert.True(mission.Low.Y > FreeCanvas.BesideWindow.Low.Y);
        Assert.Equal(0, mission.Common(Area.Of(Sign)));
    }

    [Fact]
    public void SumOfASaleKeepsClearOfAWindowAndOfTheEdge()
    {
        const float margin = 24;
        game.Host.Screen.Resize(1280, 720);
        game.Play(8);
        game.OpenBuilding(UpgradeGroups.GoldMine).Play(2);
        var free = game.Get<IMiningWindowService>().SeenSite;
        var share = new Vector2(((free.High.X - 30) / game.Host.Canvas.Size.X) + 0.5f, 0.5f);
        game.Get<IHUDService>().ShowIncome(PlaceSeenAt(share), 12_400, "12.4K");
        game.Play(0.5);
        var sum = game.Host.Scene.All<HUDIncomeRewardView>().Single(static sign => sign.Coins == 12_400);
        Assert.Equal(Vector2.Zero, Area.Of(sum.SceneObject.Children.OfType<Label>().Single()).Grow(margin).WayInto(free));
    }

    private static Vector3 PlaceSeenAt(Vector2 share)
    {
        var ray = Camera.Main!.RayThroughShare(share);
        return ray.At(-ray.Origin.Y / ray.Direction.Y);
    }

    /// <summary>Answers for everything, from far away.</summary>
    private sealed class Witness : Component, IImproved
    {
        public List<Feast> Feasts { get; } = [];

        public Vector3 Top => SceneObject.WorldPosition;

        public bool IsImprovedBy(UnitModel unit) => true;

        public void Rejoice(Feast feast) => Feasts.Add(feast);
    }
}
