/*
 * Plays a whole game per test case and checks what the camera and the improved things do once an
 * upgrade is bought. A typical test sizes the screen, lets the game run in, opens a building's
 * window, buys a unit and then compares CameraPilot's state before and after, or projects world
 * positions onto the canvas and compares them with the space that the window leaves free. Nothing
 * moves by itself: time passes only in the game's Play calls, so their order and length decide
 * what each assertion sees. ImprovedThings is asked which object answers for a unit, and Extent
 * how much room that object takes. Several tests put vehicles at chosen points of their route to
 * get a situation that would otherwise depend on chance.
 */
using System.Numerics;
using Engine.Input;
using Engine.Picture;
using Engine.Scene;
using Shaftwell.Cameras;
using Shaftwell.Production;
using Shaftwell.Scene;
using Shaftwell.Services;
using Shaftwell.Site;
using Shaftwell.Ui;
using Shaftwell.Upgrades;
using Shaftwell.Vehicles;

namespace GameTests.Upgrades;

/// <summary>
/// xUnit creates a new instance for each test and each InlineData row, so levels bought and
/// vehicles moved in one case never reach another. Dispose then ends that case's game.
/// </summary>
public sealed class PurchaseSightTests : IDisposable
{
    private readonly GameRun game = GameRun.OfRichPlayer();

    private UnitModel Unit => game.Unit(UpgradeTypes.Gold_Lorry_1_Size);

    /// <summary>
    /// Looks the lorry up anew at each use. Single also demands that exactly one vehicle carries
    /// this size upgrade, so the tests can't follow the wrong one.
    /// </summary>
    private VehicleView Lorry => game.Host.Scene.All<VehicleView>()
        .Single(vehicle => vehicle.Carriage.Upgrades.Contains(UpgradeTypes.Gold_Lorry_1_Size));

    /// <summary>
    /// Projects the lorry's position through the main camera and asks whether that point lies in
    /// the free site. It judges one point and not the whole body, and it needs a main camera, which
    /// is missing while an ad runs.
    /// </summary>
    private bool IsSeen =>
        game.Get<IMiningWindowService>().FreeSite.Covers(game.Host.Canvas.FromWorld(Lorry.Position, Camera.Main!));

    public void Dispose() => game.Dispose();

    /// <summary>A finger that has only come down buys nothing yet, so the view rests.</summary>
    [Theory]
    [InlineData(1280, 720, UpgradeGroups.GoldMine, UpgradeTypes.GoldMineExcavator)]
    [InlineData(720, 1280, UpgradeGroups.GoldMine, UpgradeTypes.GoldMineExcavator)]
    [InlineData(1280, 720, UpgradeGroups.DiamondMine, UpgradeTypes.Diamond_Mine_GiantOreDumpsChance)] // he has nothing of it yet
    public void ViewSetsOffWithTheTapThatHasBoughtSomething(int width, int height, UpgradeGroups group, UpgradeTypes type)
    {
        // The size is set before any time is played, so the window and the camera settle for this
        // format and the home view is taken from it.
        game.Host.Screen.Resize(width, height);
        game.Play(8);
        game.OpenBuilding(group).Play(3);
        var home = CameraPilot.I!.Here;
        var unit = game.Unit(type);
        // The row is found by its offer, so the test presses the price of just this unit, wherever
        // the row stands in the list.
        var price = game.Host.Scene.All<UpgradeRow>().Single(row => row.Offer == unit).Button;
        game.Host.Input.MoveMouse(game.MiddleOf(price));
        game.Host.Input.Press(Key.MouseLeft);
        game.Play(0.2);
        // After 0.2 s of holding, neither the view nor the level may have changed. Comparing both
        // as one tuple shows that the press alone does nothing.
        Assert.Equal((home, unit.InitialLevel), (CameraPilot.I.Here, unit.Level));
        game.Host.Input.Release(Key.MouseLeft);
        // A single short step after the release is enough: the level must be one higher and the
        // flight already under way.
        game.Play(0.02);
        Assert.Equal(unit.InitialLevel + 1, unit.Level);
        Assert.True(CameraPilot.I.IsFlying);

        game.Play(0.3);
        // The first entry of Find is the thing that the view is expected to show. After 0.32 s in
        // all since the release, its place must lie beside the window, and the one Cheer must have
        // a Halo below it.
        var thing = game.Get<ImprovedThings>().Find(unit)[0];
        Assert.True(game.Get<IMiningWindowService>().FreeSite.Covers(game.Host.Canvas.FromWorld(thing.PlaceIn(0), Camera.Main!)));
        Assert.NotEmpty(game.Host.Scene.All<Cheer>().Single().GetAllBelow<Halo>());
    }

    /// <summary>What it does better is seen there. The mission covers the foot of a wide site, counters the head of an upright one.</summary>
    [Theory]
    [InlineData(1280, 720, UpgradeGroups.GoldMine, UpgradeTypes.GoldMineExcavator)]
    [InlineData(720, 1280, UpgradeGroups.GoldRefinery, UpgradeTypes.GoldRefineryDumpersUnloadSpeed)]
    public void FasterServiceIsSeenWithThePlaceWhereVehiclesWaitForIt(int width, int height, UpgradeGroups group, UpgradeTypes service)
    {
        game.Host.Screen.Resize(width, height);
        game.Play(8);
        game.OpenBuilding(group).Play(2);
        var unit = game.Unit(service);
        // Buys directly, without the price button and without taking coins, so the test depends
        // neither on taps nor on the balance.
        unit.Buy(spendMoney: false);
        game.Play(1);
        // Not each thing that the unit improves has a place for customers, so the search skips
        // those whose Customer is null. That makes the Value below it valid.
        var place = game.Host.Scene.AllRunning<IImproved>().First(thing => thing.IsImprovedBy(unit) && thing.Customer != null).Customer!.Value;
        var waiting = game.Host.Canvas.FromWorld(place, Camera.Main!);
        // WayInto gives the shift that would bring the area inside. Zero means that the area of
        // 150 around the waiting place already lies wholly beside the window.
        Assert.Equal(Vector2.Zero, Area.Around(waiting, new Vector2(150)).WayInto(FreeCanvas.BesideWindow));
    }

    /// <summary>It drives on all the while, also when he holds the price.</summary>
    [Fact]
    public void ViewGoesToAVehicleThatGrowsBehindTheWindow()
    {
        game.Host.Screen.Resize(720, 1280);
        game.Play(8);
        game.OpenBuilding(UpgradeGroups.GoldMineWarehouse).Play(5);
        var home = CameraPilot.I!.Ahead;
        // The lorry has to be out of the free site before the first purchase. Otherwise IsSeen
        // could hold without the view having moved at all.
        Hide();
        // The button stays down for the rest of the test, so the view has to go and come back
        // while it is held.
        game.Host.Input.Press(Key.MouseLeft);

        for (var i = 0; i < 4; i++)
        {
            // Puts the level back so that each of the four rounds buys the same first step, rather
            // than four growing ones.
            Unit.Level = Unit.InitialLevel;
            Unit.Buy(spendMoney: false);
            game.Play(1);
            // Checked one second into each two-second round: the lorry must be in the free site
            // and the view nearer than home, since a smaller zoom size shows less of the world.
            Assert.True(IsSeen && CameraPilot.I.Zoom.Size < home.Size);
            game.Play(1);
        }

        game.Play(3);
        Assert.Equal(home.Size, CameraPilot.I.Here.Size);
        // The spot is compared with a tolerance of 0.001, as the way back may end a rounding error
        // away from where it began.
        Assert.Equal(0, Vector3.Distance(home.Spot, CameraPilot.I.Here.Spot), 0.001f);
    }

    [Fact]
    public void ViewGoesStraightOnFromANewVehicleToTheNextPurchase()
    {
        game.Host.Screen.Resize(1280, 720);
        game.Play(8);
        game.OpenBuilding(UpgradeGroups.GoldMineWarehouse).Play(5);
        var home = CameraPilot.I!.Ahead;
        game.Unit(UpgradeTypes.GoldRefineryDumperAmount).Buy(spendMoney: false);
        game.Play(2.5);
        // The zoom reached at the new vehicle is the upper limit for the next flight. A view that
        // went home first would have to exceed it on the way.
        var near = CameraPilot.I.Zoom.Size;
        Hide();
        Unit.Buy(spendMoney: false);

        // Samples 1.5 s in steps of 0.1 s, since a check at the end alone would miss a short swing
        // outwards. The 0.01 allows for rounding.
        for (var i = 0; i < 15; i++)
        {
            game.Play(0.1);
            Assert.InRange(CameraPilot.I.Zoom.Size, 0, near + 0.01f);
        }

        Assert.True(IsSeen);
        game.Play(5);
        Assert.Equal(home, CameraPilot.I.Ahead);
        Assert.False(CameraPilot.I.IsFlying);
    }

    /// <summary>Also where nothing hides them, but not at each of several quick taps. It may show both, if they are near to each other.</summary>
    [Fact]
    public void ViewGoesFromOneVehicleThatGrowsToTheNext()
    {
        game.Host.Screen.Resize(1280, 720);
        game.Play(8);
        game.OpenBuilding(UpgradeGroups.GoldMineWarehouse).Play(5);
        var home = CameraPilot.I!.Ahead;
        var dumper = game.Unit(UpgradeTypes.Gold_Dumper_1_Size);
        dumper.Buy(spendMoney: false);
        game.Play(0.6);
        // Makes sure that the view has really gone near the dumper. Only then does the limit of
        // 0.8 in the loop below say something about staying near.
        Assert.True(CameraPilot.I.Zoom.Size < 0.8f * home.Size);

        // Three purchases with no time between them stand for quick taps. The lorry is the last
        // one, and it is the one that must be in sight after the 1.4 s of the loop.
        Unit.Buy(spendMoney: false);
        dumper.Buy(spendMoney: false);
        Unit.Buy(spendMoney: false);

        for (var i = 0; i < 14; i++)
        {
            game.Play(0.1);
            Assert.InRange(CameraPilot.I.Zoom.Size, 0, 0.8f * home.Size);
        }

        Assert.True(IsSeen);
        game.Play(5);
        Assert.Equal(home, CameraPilot.I.Here);
    }

    /// <summary>It would make the player dizzy if it went to and fro between them.</summary>
    [Fact]
    public void ViewRestsWhereAllIsSeenThatIsBoughtInHaste()
    {
        game.Host.Screen.Resize(1280, 720);
        game.Play(8);
        game.OpenBuilding(UpgradeGroups.GoldMine).Play(5);
        UpgradeTypes[] units = [Line.Gold.Mine.Speed, Line.Gold.Mine.Loading, Line.Gold.Mine.Capacity];
        var sights = new List<float>();

        // Twelve purchases, one second apart, go through the three units four times, and the zoom
        // is noted after each.
        for (var i = 0; i < 4 * units.Length; i++)
        {
            game.Unit(units[i % units.Length]).Buy(spendMoney: false);
            game.Play(1);
            sights.Add(CameraPilot.I!.Zoom.Size);
        }

        // The first three values are left out, because the view may still widen until each unit
        // has been bought once. The other nine must be exactly equal, so even a small movement to
        // and fro fails.
        Assert.Single(sights[units.Length..].Distinct());
        game.Play(2);
        // After the pause a single purchase is no longer part of the haste, so the view may come
        // nearer than it stood for all three.
        game.Unit(Line.Gold.Mine.Loading).Buy(spendMoney: false);
        game.Play(1);
        Assert.True(CameraPilot.I!.Zoom.Size < sights[^1]);
    }

    /// <summary>The answer to a tap doesn't wait until it has come out from there, and whoever buys on sees it all the way.</summary>
    [Theory]
    [InlineData(720, 1280, UpgradeTypes.Gold_Lorry_1_Size, "Smelter", 0)]
    [InlineData(1280, 720, UpgradeTypes.Gold_Lorry_1_Size, "Smelter", 0)]
    [InlineData(1280, 720, UpgradeTypes.Gold_Dumper_1_Size, "Refinery", 0)]
    [InlineData(1280, 720, UpgradeTypes.Gold_Dumper_1_Size, "Refinery", 2.2f)]
    [InlineData(1280, 720, UpgradeTypes.Gold_Dumper_1_Size, "Refinery", 2.2f, 0.14)]
    [InlineData(1280, 720, UpgradeTypes.Gold_Lorry_1_Size, "Smelter", 0, 0.3)]
    public void HouseDucksBeforeAVehicleThatGrows(int width, int height, UpgradeTypes size, string name, float wayToGo, double frame = 0.02)
    {
        game.Host.Screen.Resize(width, height);
        game.Play(8);
        game.Get<TiersModel>().UpgradeTierLevel(UpgradeGroups.GoldRefinery);

        for (var i = 0; i < 9; i++)
        {
            game.Unit(Line.Gold.Refinery.Speed).Buy(spendMoney: false);
        }

        game.OpenBuilding(UpgradeGroups.GoldMineWarehouse).Play(10);
        var vehicle = game.Host.Scene.All<VehicleView>().Single(vehicle => vehicle.Carriage.Upgrades.Contains(size));
        var house = game.Host.Scene.First<GoldLine>()!.GetAllBelow<Bounce>().First(leap => leap.SceneObject.Name == name);

        // Moves the vehicle along its route in steps of 0.1 until the house covers it. The
        // assertion ends the search with a failure if no such place turns up by 100.
        for (var time = 0f; !IsHidden(); time += 0.1f)
        {
            Assert.InRange(time, 0, 100);
            vehicle.GoToTimePosition(time);
        }

        // Distance divided by UnitsPerSpeed turns the place found back into a time position. With
        // wayToGo 0 the vehicle grows while hidden; with 2.2 it starts that much earlier and
        // drives towards the hidden place after the purchase.
        vehicle.GoToTimePosition(vehicle.Distance / HaulRoad.UnitsPerSpeed - wayToGo);
        game.Unit(size).Buy(spendMoney: false);
        // The house gets 0.4 s to duck before anything is checked. The frame length is passed on,
        // so that coarse frames such as 0.3 s are tested as well.
        game.Play(0.4, frame);

        // Checks once per frame for 2.5 s: about 125 times at 0.02 s, but only 9 times at 0.3 s.
        for (var seconds = 0.0; seconds < 2.5; seconds += frame)
        {
            Assert.False(IsHidden());
            game.Play(frame, frame);
        }

        // Shows that the house itself gave way, to half its height or less, and that the vehicle
        // wasn't just out of its shadow. Six seconds later Crouch must be exactly 1 again.
        Assert.InRange(house.Crouch, 0, 0.5f);

        game.Play(6);
        Assert.Equal(1, house.Crouch);

        bool IsHidden()
        {
            // Its wheels are the first that a house hides.
            var place = vehicle.Position;
            // The ray starts at the camera and runs through the vehicle's point on the screen. Its
            // length ends at the vehicle, so parts of the house behind it don't count as hiding
            // it.
            var look = Camera.Main!.RayThrough(Camera.Main.ToScreen(place));
            return house.SceneObject.GetAllBelow<Model>().Exists(part => part.Block([(look, Vector3.Distance(look.Origin, place))]).Any());
        }
    }

    [Fact]
    public void FilmMayHideWhatHasJustBeenBought()
    {
        game.Play(8);
        game.OpenBuilding(UpgradeGroups.GoldMineWarehouse).Play(5);
        Unit.Buy(spendMoney: false);
        game.Play(1);
        // The ad starts one second after the purchase, while the view is still busy with it. Two
        // seconds on there is no main camera, and whatever follows the bought thing must cope with
        // that without logging an error.
        game.Get<SDKBundleService>().ShowAd("", static _ => { });
        game.Play(2);
        Assert.Null(Camera.Main);
        Assert.Empty(game.Errors);
    }

    /// <summary>No vehicle may be near, and the first one would have to go to the other stop before.</summary>
    [Theory]
    [InlineData(UpgradeGroups.GoldMine, UpgradeTypes.GoldMineExcavator)]
    [InlineData(UpgradeGroups.GoldRefinery, UpgradeTypes.GoldRefineryDumpersUnloadSpeed)]
    [InlineData(UpgradeGroups.Exchange, UpgradeTypes.GoldMine_Exchange_UnloadingManagement)]
    public void WhoBuysFasterServiceSeesItWithinAMoment(UpgradeGroups group, UpgradeTypes service)
    {
        game.Host.Screen.Resize(1280, 720);
        game.Play(40);
        game.OpenBuilding(group).Play(5);
        // Takes each stop whose duration this service shortens, as any one of them may be the one
        // that shows the effect.
        var stops = game.Host.Scene.All<SupplyTriggerBase>().Where(stop => stop.DurationType == service).ToList();

        for (var i = 0; i < 2; i++)
        {
            // Declared inside the loop, so each round has its own variable. Handlers added in the
            // first round stay on the stops, but they set only the first round's flag and can't
            // make the second one pass.
            var wasSeen = false;
            // Whether the stop is in sight is asked at the moment when a supply ends, not after
            // the wait. An end outside the picture doesn't count.
            stops.ForEach(stop => stop.OnSupplyFinished.Add(
                () => wasSeen |= game.Get<IMiningWindowService>().SeenSite.Shows(stop.LoaderUiLocation.WorldPosition)));
            game.Unit(service).Buy(spendMoney: false);
            game.Play(1.8);
            Assert.True(wasSeen, $"Level {i + 1}");
            game.Play(3.1);
        }
    }

    /// <summary>The view and the ring around it go where it says it is.</summary>
    [Fact]
    public void DroneThatHasComeDownToADeckSaysSo()
    {
        game.Play(8);
        var drone = game.Host.Scene.All<VehicleView>().First(static vehicle => vehicle.VehicleType == VehicleType.Drone);
        var thing = drone.SceneObject.Get<IImproved>()!;
        // Waits for the drone to be more than 5 deep, where a place taken from anything but the
        // carriage would be clearly off. The next check allows a distance of 2.
        game.PlayUntil(() => drone.Carriage.Depth > 5);
        Assert.InRange(Vector3.Distance(thing.PlaceIn(0), drone.Carriage.WorldPosition), 0, 2);
        Assert.NotEqual(default, Extent.Of(thing));
    }

    /// <summary>The view would be carried off with one of them, which may have nothing to load. Only how fast they are shows nowhere else.</summary>
    [Fact]
    public void ExchangeAnswersForWhatLorriesDoThere()
    {
        game.Host.Screen.Resize(1280, 720);
        game.Play(8);
        game.OpenBuilding(UpgradeGroups.Exchange).Play(5);
        // With exactMatch false, subclasses of UpgradedBuilding count too: here none of them may
        // come first, while further down one of them must.
        Assert.IsNotType<UpgradedBuilding>(game.Get<ImprovedThings>().Find(game.Unit(UpgradeTypes.ExchangeLorriesMoveSpeed))[0], exactMatch: false);
        var things = game.Get<ImprovedThings>().Find(game.Unit(UpgradeTypes.GoldMine_Exchange_LoadingOptimization));
        Assert.IsType<UpgradedBuilding>(things[0], exactMatch: false);
        // The building comes first, but the lorry has to stay in the list, so it still answers as
        // well.
        Assert.Contains(things, thing => ((Component)thing).SceneObject == Lorry.SceneObject);
    }

    /// <summary>Its last level would otherwise be the great moment of the mine's house.</summary>
    [Fact]
    public void DumperAnswersForItsSpeedWhereverItIs()
    {
        game.Host.Screen.Resize(1280, 720);
        game.Play(8);
        game.OpenBuilding(UpgradeGroups.GoldMine).Play(5);
        game.Unit(Line.Gold.Mine.Speed).Buy(spendMoney: false);
        game.Play(2);
        var speed = game.Unit(UpgradeTypes.GoldRefineryDumpersMovingSpeed);
        var dumper = game.Host.Scene.All<VehicleView>().Single(vehicle => vehicle.Carriage.Upgrades.Contains(speed.Type));

        // No time is played in the loop, so the camera stands still while the dumper is put
        // further along its route until its top leaves the picture.
        for (var time = 0; game.Get<IMiningWindowService>().SeenSite.Shows(dumper.Top); time++)
        {
            dumper.GoToTimePosition(time);
        }

        Assert.Same(dumper.SceneObject, ((Component)game.Get<ImprovedThings>().Find(speed)[0]).SceneObject);
    }

    /// <summary>It would jump to and fro between them with each level.</summary>
    [Fact]
    public void ViewStaysWithOneOfAFleet()
    {
        game.Host.Screen.Resize(1280, 720);
        game.Play(8);
        game.Unit(UpgradeTypes.GoldRefineryDumperAmount).Buy(spendMoney: false);
        game.Play(15);
        game.OpenBuilding(UpgradeGroups.GoldMine).Play(5);
        var speed = game.Unit(UpgradeTypes.GoldRefineryDumpersMovingSpeed);
        speed.Buy(spendMoney: false);
        game.Play(1);
        // Whichever vehicle the view has chosen is the one to keep. The test doesn't expect a
        // particular one.
        var shown = CameraPilot.I!.Subject;
        var others = game.Host.Scene.All<VehicleView>()
            .Where(vehicle => vehicle.SceneObject != shown && vehicle.Carriage.Upgrades.Contains(speed.Type)).ToList();
        // Without a second vehicle of the same upgrade the loop below would move nothing and pass
        // for no reason.
        Assert.NotEmpty(others);

        for (var time = 0; time < 40; time++)
        {
            // Puts the others at 40 places in turn, some of which may suit the view better than
            // that of the shown one. Find must still name the same object first.
            others.ForEach(other => other.GoToTimePosition(time));
            Assert.Same(shown, ((Component)game.Get<ImprovedThings>().Find(speed)[0]).SceneObject);
        }
    }

    /// <summary>Half of the railway runs inside the hill.</summary>
    [Fact]
    public void WhateverAnswersForATrolleyStaysInSight()
    {
        game.Play(8);
        var size = game.Unit(UpgradeTypes.MiniMineTrolleyCapacity);
        var trolleys = game.Host.Scene.First<MineRailway>()!.GetAllBelow<VehicleView>();
        var answers = new HashSet<Type>();

        // Seventeen positions from 0 to 80 spread the trolleys over their route, so that they are
        // met both where they can be seen and where something else must answer.
        for (var time = 0; time < 85; time += 5)
        {
            trolleys.ForEach(trolley => trolley.GoToTimePosition(time));
            game.Play(0.1);
            var thing = game.Get<ImprovedThings>().Find(size)[0];
            answers.Add(thing.GetType());
            thing.Rejoice(Feast.Huge);
            game.Play(3);
            // Three seconds after the feast the answering object must still have a running model
            // that casts a shadow, which serves as the sign that it is visible.
            Assert.Contains(((Component)thing).SceneObject.GetAllBelow<Model>(), static part => part is { IsRunning: true, CastsShadow: true });
        }

        // Exactly two types prove that the positions reached both kinds of answer. With one, half
        // of the rule would have gone untested.
        Assert.Equal(2, answers.Count);
    }

    /// <summary>Its flag comes far too large. The view would stand back for a moment of that.</summary>
    [Fact]
    public void WhatHasJustComeTakesNoMoreRoomThanLater()
    {
        game.Play(8);
        var unit = game.Unit(Line.Gold.Refinery.Speed);
        unit.BuyFirstTier();
        // Measures the height 0.1 s after the first tier, while it is still appearing, and
        // compares it with the height 3 s later. They may differ by 0.5.
        game.Play(0.1);
        var thing = game.Get<ImprovedThings>().Find(unit)[0];
        var height = Extent.Of(thing).High.Y;
        game.Play(3);
        Assert.Equal(Extent.Of(thing).High.Y, height, 0.5f);
    }

    /// <summary>It stays there until the window closes: the next level is seen as well.</summary>
    [Theory]
    [InlineData(720, 1280, 1)]
    [InlineData(1280, 720, 0.7f)]
    public void WhateverGetsBetterIsSeenWholeInTheMiddleAndFromNear(int width, int height, float shareOfSize)
    {
        game.Host.Screen.Resize(width, height);
        game.Play(8);

        // The three units run in one game, so home is read anew in each round, after the window of
        // that unit's building has opened.
        foreach (var unit in (UpgradeTypes[])[Line.Gold.Refinery.Speed, Line.Gold.Refinery.Capacity, UpgradeTypes.ExchangeCoinsTrading])
        {
            var model = game.Unit(unit);
            game.OpenBuilding(model.Group).Play(3);
            var home = CameraPilot.I!.Ahead;
            model.Buy(spendMoney: false);
            game.Play(1.5);
            // Several things may be improved by the same unit. The one with the lowest Closeness
            // is taken as the one that the view goes to.
            var thing = game.Host.Scene.All<IImproved>().Where(thing => thing.IsImprovedBy(model)).MinBy(static thing => thing.Closeness)!;
            var (foot, top) = Extent.Of(thing).At(thing.PlaceIn(0));
            Assert.All([foot, top], corner =>
                Assert.True(game.Get<IMiningWindowService>().FreeSite.Covers(game.Host.Canvas.FromWorld(corner, Camera.Main!)), $"{unit}"));
            var middle = game.Host.Canvas.FromWorld((foot + top) / 2, Camera.Main!).X;

            // What has just come beside it is seen as well.
            Assert.Equal(game.Get<IMiningWindowService>().FreeSite.Centre.X, middle, 60f);
            // At 0.7 the view must show at most 70% of the home size, so a home of 10 allows 7.
            // The upright screen only asks that it isn't farther away than home.
            Assert.InRange(CameraPilot.I.Zoom.Size, 0, shareOfSize * home.Size);
            var near = CameraPilot.I.Zoom.Size;
            game.Play(5);
            // The view is still near after 5 s, while Ahead equals home again: where the pilot is
            // heading without the purchase and what it shows now are separate values.
            Assert.Equal(near, CameraPilot.I.Zoom.Size, 0.01f);
            Assert.Equal(home, CameraPilot.I.Ahead);
        }
    }

    [Fact]
    public void ViewDrawsBackFromWhatOutgrowsIt()
    {
        game.Host.Screen.Resize(540, 960);
        game.Play(8);
        var digging = game.Unit(Line.Gold.Mine.Speed);
        game.OpenBuilding(digging.Group).Play(2);

        // Eight levels at intervals of 0.6 s let the excavator grow while the view is still on its
        // way, so the view has to correct its distance as it goes.
        for (var i = 0; i < 8; i++)
        {
            digging.Buy(spendMoney: false);
            game.Play(0.6);
        }

        var excavator = game.Host.Scene.All<Excavator>().Single().Get<IImproved>()!;
        var (foot, top) = Extent.Of(excavator).At(excavator.PlaceIn(0));
        var height = game.Host.Canvas.FromWorld(top, Camera.Main!).Y - game.Host.Canvas.FromWorld(foot, Camera.Main!).Y;
        // Allows 10% more than the height of the free site, as the last level was bought only 0.6
        // s ago.
        Assert.InRange(height, 0, 1.1f * game.Get<IMiningWindowService>().FreeSite.Size.Y);
    }

    /// <summary>However fast he buys, what he owns already stays put.</summary>
    [Fact]
    public void PartsGrowOnAndNeverVanish()
    {
        game.Play(8);
        var melting = game.Unit(Line.Gold.Refinery.Speed);

        for (var i = 0; i < 4; i++)
        {
            melting.Buy(spendMoney: false);
        }

        game.Play(2);
        // Keeps the parts that are active after four levels. The same list is measured throughout,
        // so parts that appear later don't matter.
        var parts = game.Host.Scene.All<Smelter>().Single().GetAllBelow<Extra>().FindAll(static part => part.IsActive);
        Assert.NotEmpty(parts);
        var heights = parts.ConvertAll(HeightOf);

        for (var i = 0; i < 20; i++)
        {
            melting.Buy(spendMoney: false);
            game.Play(0.1);
            // Each part must keep at least 99% of its first height, also in the middle of an
            // animation, and may grow to three times that. A part that vanished to be built anew
            // would fall below the limit.
            Assert.All(parts.Zip(heights), static part => Assert.InRange(HeightOf(part.First), 0.99f * part.Second, 3 * part.Second));
        }

        static float HeightOf(Extra part) => part.Scale.Y * part.Get<Model>()!.Mesh!.High.Y;
    }

    /// <summary>At whatever moment of its stroke the arm is.</summary>
    [Fact]
    public void GrownExcavatorLeapsWithinThePicture()
    {
        game.Host.Screen.Resize(1280, 720);
        game.Play(8);
        var digging = game.Unit(Line.Gold.Mine.Speed);

        for (var i = 0; i < 20; i++)
        {
            digging.Buy(spendMoney: false);
        }

        game.OpenBuilding(UpgradeGroups.GoldMine).Play(5);
        var excavator = game.Host.Scene.All<Excavator>().Single();
        var highest = float.MinValue;

        for (var i = 0; i < 100; i++)
        {
            // A new feast every 0.5 s, ten in 5 s, meets the arm at different moments of its
            // stroke.
            if (i % 10 == 0)
            {
                excavator.Get<IImproved>()!.Rejoice(Feast.Huge);
            }

            game.Play(0.05);
            // Projects each vertex of the running parts and takes the greatest height on the
            // canvas. The value so far goes into the maximum, so it holds the peak of all frames
            // and not just the last one.
            highest = excavator.GetAllBelow<Model>().Where(static part => part.IsRunning && part.Mesh != null)
                .SelectMany(static part => part.Mesh!.Vertices.Select(corner => Vector3.Transform(corner.Position, part.SceneObject.WorldMatrix)))
                .Max(corner => MathF.Max(highest, game.Host.Canvas.FromWorld(corner, Camera.Main!).Y));
        }

        Assert.InRange(highest, 0, FreeCanvas.Whole.High.Y);
    }

    /// <summary>
    /// Puts the lorry one time unit further at a time until its point leaves the free site. No time
    /// is played meanwhile, so the camera can't follow. It needs a route that leaves the free site.
    /// </summary>
    private void Hide()
    {
        for (var time = 0; IsSeen; time++)
        {
            Lorry.GoToTimePosition(time);
        }
    }
}
