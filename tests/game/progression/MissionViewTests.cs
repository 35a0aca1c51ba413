/*
 * Drives a whole game through taps, windows and passing time, and checks what the mission panel,
 * the rank bar, the mission list and the camera show of the rank's missions. Most tests change
 * missions directly with Finish, Validate or TryClaim, let the game play on, and then read the
 * panel's state and texts. The time between the steps is part of what is tested, because bars,
 * badges and cheers follow a change with a delay. A fresh game with a site is shared by the steps
 * of one test, while tests for another kind of player start a run of their own.
 */
using System.Numerics;
using Engine.Canvas;
using Engine.Contacts;
using Engine.Picture;
using Player;
using Shaftwell.Cameras;
using Shaftwell.Hud;
using Shaftwell.Production;
using Shaftwell.Progression;
using Shaftwell.Returning;
using Shaftwell.Rewards;
using Shaftwell.Scene;
using Shaftwell.Shop;
using Shaftwell.Ui;
using Shaftwell.Upgrades;
using Shaftwell.Vehicles;
using static Shaftwell.Progression.PrestigeMissionsView;

namespace GameTests.Progression;

/// <summary>A player finds his next mission on the screen, claims it and gets on.</summary>
public sealed class MissionViewTests : IDisposable
{
    private readonly GameRun game = new(hasSite: true);
    private readonly PrestigeMissionsView view;
    private readonly ProgressbarView bar;

    /// <summary>
    /// The game has to run before the views are looked up: Single throws as long as the panel or
    /// the counter bar is missing.
    /// </summary>
    public MissionViewTests()
    {
        game.Play(8);
        view = game.Host.Scene.All<PrestigeMissionsView>().Single();
        bar = game.Host.Scene.All<CounterBar>().Single().RankBar;
    }

    public void Dispose() => game.Dispose();

    private PrestigeService Service => game.Get<PrestigeService>();

    /// <summary>
    /// Claims the missions one by one through the panel's button. The bar must follow each claim,
    /// and the last one must open the window of the next rank by itself.
    /// </summary>
    [Fact]
    public void ClaimsFillTheBarAndOpenTheNextRank()
    {
        var count = Service.Missions.Count;
        Assert.Equal((PrestigeState.Mission, 0f, $"0/{count}"), (view.State, bar.Value, bar.Text));

        for (var claimed = 1; claimed <= count; claimed++)
        {
            // The first of the list is taken before it is finished, and the panel has to offer the
            // claim for it half a unit of time later.
            var mission = Service.GetMissionsList()[0];
            mission.Finish();
            game.Play(0.5);
            Assert.Equal(PrestigeState.Claim, view.State);

            game.Tap(view.ClaimButton);
            Assert.True(mission.Claimed);
            // Right after the tap the bar still lags behind and only then fills up. With four
            // missions the first claim leads to 1 / 4 = 0.25, so Shown is below 0.25 now and at it
            // after the wait.
            Assert.True(bar.Shown < claimed / (float)count);
            game.Play(0.5);
            Assert.Equal(claimed / (float)count, bar.Shown, 0.001f);
            Assert.Equal($"{claimed}/{count}", bar.Text);
            TakeReward();
        }

        // The last one leads on to the rank. Who leaves it finds the way back.
        game.Play(1);
        Assert.IsType<RankUpPopupView>(Popup);
        game.Close(WindowLayers.All);
        game.Play(0.5);
        Assert.Equal(PrestigeState.RankUp, view.State);
        game.Tap(view.RankUpButton);
        game.Play(0.5);
        Assert.IsType<RankUpPopupView>(Popup);
    }

    [Fact]
    public void NothingCallsThePlayerAfterTheLastRank()
    {
        game.Player.Level = PrestigeService.LastRank;
        // Changing the level alone leaves the missions as they are. They have to be recreated, and
        // FinishRank then completes those of the last rank.
        Service.RecreateMissionsForLevel();
        Service.FinishRank();
        game.Play(1);
        Assert.Equal(PrestigeState.None, view.State);
    }

    /// <summary>
    /// Follows the last mission from behind a window until its claim. The cheering of the buildings
    /// may be delayed by a window, but it must come once and not again.
    /// </summary>
    [Fact]
    public void LastMissionBearsTheNextRankAndTheWholeSiteRejoices()
    {
        var happy = new HashSet<UpgradeGroups>();

        foreach (var house in game.Host.Scene.All<UpgradedBuilding>())
        {
            house.Rejoiced.Add(() => happy.Add(house.Group));
        }

        // Whatever hides the site meanwhile only puts that off.
        game.Open<ShopView>();
        game.Play(1);

        foreach (var mission in Service.Missions.ToList())
        {
            Assert.DoesNotContain("Rank up!", ShownTexts);
            mission.Finish();

            // Finishing does not lower the count of unclaimed missions, claiming does. With three
            // of them the counts seen here are 3, 2 and 1, so the last mission ends up finished
            // but unclaimed.
            if (Service.CalculateUnclaimedMissionsCount() > 1)
            {
                mission.TryClaim(showSfx: false);
            }
        }

        game.Play(2);
        // The shop is still open, so two units of time after the last mission was done no building
        // may have rejoiced.
        Assert.Empty(happy);
        game.Get<OpenWindowSignal>().Dispatch<RankUpPopupView>(options: new RankUpPopupViewOptions { ViewType = RankUpPopupViewType.InfoOnly });
        game.Play(1);
        Assert.IsType<RankUpPopupView>(Popup);
        game.Close(WindowLayers.All);
        game.Play(2);
        Assert.Equal(PrestigeState.Claim, view.State);
        Assert.Contains("Rank up!", ShownTexts);
        // Superset asks for at least these two groups. Other buildings may rejoice as well without
        // failing the test.
        Assert.Superset(new HashSet<UpgradeGroups> { UpgradeGroups.GoldMine, UpgradeGroups.GoldRefinery }, happy);

        // Behind the next window its stars go out all the same.
        game.Open<ShopView>();
        game.Play(2);
        Assert.Single(game.Host.Scene.All<Cheer>());

        // Nobody sees the same feast twice.
        game.Close(WindowLayers.All);
        game.Play(1);
        // Emptied so that a second round of cheering, set off by the claim, would show up in the
        // set.
        happy.Clear();
        game.Tap(view.ClaimButton);
        game.Play(2);
        Assert.Empty(happy);
    }

    /// <summary>The window of an upright screen makes room for it. Whoever needs that has it back at once, and the badge leaves.</summary>
    [Fact]
    public void BadgeOfTheNextRankComesDownAfterThePurchaseThatHasWonItAndCostsNoTap()
    {
        var speed = game.Unit(Line.Gold.Mine.Speed);
        game.Player.Coins = 1e6;
        game.OpenBuilding(UpgradeGroups.GoldMine).Play(1);
        // Keeps the point on the screen and not the row. The second tap goes to the same point, so
        // it buys only if the window is back in its old place by then.
        var price = game.MiddleOf(game.Host.Scene.All<UpgradeRow>().Single(row => row.Offer == speed).Button);
        game.Tap(price);
        Service.Missions.ToList().ForEach(static mission => mission.Finish());
        game.Play(0.4);
        // The badge does not come at once: at 0.4 there is none, and after 1.6 more the window has
        // moved down and there is just one, for the rank after the present one.
        Assert.Empty(FindBadges());

        game.Play(1.6);
        Assert.True(game.Get<IMiningWindowService>().GetOpenWindow(WindowLayers.Window)!.IsDown);
        Assert.Equal(game.Player.Level + 1, Assert.Single(FindBadges()).Rank);
        var level = speed.Level;
        // This single tap must both bring the window back and buy, which is why the level has to
        // rise by one without a tap in between.
        game.Tap(price);
        Assert.Equal(level + 1, speed.Level);
        game.Play(0.6);
        Assert.Empty(FindBadges());

        // Looks only below the layers with this name, so rank badges elsewhere on the screen are
        // not counted.
        IEnumerable<RankBadge> FindBadges() =>
            game.Host.Scene.All<CanvasLayer>().Where(static layer => layer.Name == "Won Badge").SelectMany(static layer => layer.GetAllBelow<RankBadge>());
    }

    /// <summary>
    /// The order of the list follows progress: at 0.2% of its target the income mission is behind
    /// the gold mine upgrades, at 50% it is the first.
    /// </summary>
    [Fact]
    public void BarBeginsWithWhatIsDoneSoonest()
    {
        game.Player.Level = 6;
        Service.RecreateMissionsForLevel();
        var income = Service.Missions.Single(static mission => mission.Kind.Name == "ReachCoinsPerMinuteMission");
        income.Validate(0.002 * income.Target, append: false);
        Assert.Equal("Gold mine upgrades", Service.GetMissionsList()[0].Title);
        income.Validate(0.5 * income.Target, append: false);
        Assert.Same(income, Service.GetMissionsList()[0]);
    }

    /// <summary>
    /// Only the order of two titles matters here, so the others are filtered out. Once the mine is
    /// bought the list turns round without the missions being recreated, as it is asked for anew
    /// each time.
    /// </summary>
    [Fact]
    public void MissionForAMineComesFirstOnlyWhenThePlayerHasIt()
    {
        game.Player.Level = 4;
        Service.RecreateMissionsForLevel();
        string[] forUpgrades = ["Mini mine upgrades", "Gold warehouse upgrades"];
        Assert.Equal(forUpgrades.Reverse(), ListTitles());
        game.Get<GameFlowModel>().GetBuilding(UpgradeGroups.MiniMine)!.Bought = true;
        Assert.Equal(forUpgrades, ListTitles());

        IEnumerable<string> ListTitles() => Service.GetMissionsList().Select(static mission => mission.Title).Where(forUpgrades.Contains);
    }

    [Fact]
    public void MissionThatThePlayerFollowsStaysWhileHeBuys()
    {
        // On a wide screen the panel stays in sight beside the window of a building, so its title
        // can be read while that is open.
        game.Host.Screen.Resize(1280, 720);
        game.Player.Coins = 1e6;
        game.Play(2);
        var followed = ShownTitle;
        game.OpenBuilding(UpgradeGroups.GoldMine).Play(1);
        var other = Service.Missions.Single(static mission => mission.IsForIncome);
        Assert.NotEqual(followed, other.Title);
        other.Validate(0.9 * other.Target, append: false);
        game.Play(0.5);
        // The service already puts the other mission first, but the panel holds on to the one it
        // showed. It changes over only after the window is closed.
        Assert.Equal((other, followed), (Service.GetMissionsList()[0], ShownTitle));
        game.Close(WindowLayers.All);
        game.Play(1);
        Assert.Equal(other.Title, ShownTitle);
    }

    [Fact]
    public void WhoeverTapsVehiclesSeesHowManyHeHasTapped()
    {
        var taps = Service.Missions.Single(static mission => mission.IsForHands);
        var income = Service.Missions.Single(static mission => mission.IsForIncome);
        // Brings the income mission to the front first. Otherwise the change to the taps mission
        // could not be seen.
        income.Validate(0.9 * income.Target, append: false);
        game.Play(0.5);
        Assert.Equal(income.Title, ShownTitle);
        var vehicle = game.Host.Scene.All<TruckBase>().First(static truck => truck.CanHurry);
        vehicle.OnTap();
        game.Play(1);
        Assert.Equal((1, taps.Title), (taps.Amount, ShownTitle));
        // Gives the vehicle time to be ready for hurrying again and the panel time to go back to
        // the other mission.
        game.Play(8);

        // Some hurry by themselves, and he does not look at them.
        vehicle.SpeedUp();
        game.Play(1);
        Assert.Equal(2, taps.Amount);
        Assert.NotEqual(taps.Title, ShownTitle);
    }

    /// <summary>An upright window of a building covers the foot of the screen.</summary>
    [Fact]
    public void MissionThatIsDoneWhileThePlayerShopsIsClaimedAboveHisWindow()
    {
        // With an upright window open the panel is hidden, and it must come back only for the
        // claim and a moment after it.
        game.OpenBuilding(UpgradeGroups.GoldMine).Play(1);
        Assert.False(view.Panel.IsActive);
        var mission = Service.Missions.First(static mission => mission.Reward?.Kind is CurrencyType.Soft);

        // He goes on buying.
        game.Get<ArrivalSignal>().Dispatch([default]);
        mission.Finish();
        game.Play(0.5);
        game.Tap(view.ClaimButton);
        // The claim must have reached the button without closing the window beneath it.
        Assert.True(mission.Claimed && game.IsOpen<TierWindowView>());

        // The next one is seen for a moment.
        Assert.True(view.Panel.IsActive);
        game.Play(3);
        Assert.False(view.Panel.IsActive);
        game.Close(WindowLayers.All);
        game.Play(1);
        // After the windows are closed the panel must be active and the last child of its parent
        // again.
        Assert.True(view.Panel.IsActive && view.Panel.Parent is { } foot && foot.Children[^1] == view.Panel);
    }

    /// <summary>Its coins would vanish with the old one. Nor does the price of what ends it speak of them.</summary>
    [Fact]
    public void OnlyTheLastMissionPromisesTheNextRankInPlaceOfCoins()
    {
        var income = Service.Missions.Single(static mission => mission.IsForIncome);
        // The purchase is given a gain as large as the mission's whole target, so it is sure to
        // end the income mission.
        var upgrade = new Purchase(game.Unit(Line.Gold.Mine.Speed), income.Target);
        Assert.True(income.LastingReward == null && income.IsEndedBy(upgrade));
        Assert.Null(Service.RankInReach);
        Assert.NotNull(game.Get<MissionReasons>().FindPrize(upgrade));

        foreach (var mission in Service.Missions.Where(mission => mission != income).ToList())
        {
            mission.Finish();
            mission.TryClaim(showSfx: false);
        }

        // The player starts at rank 1, so with a single mission left the rank in reach is 2. The
        // same purchase, which had a prize to show before, now has none.
        Assert.Equal(2, Service.RankInReach);
        Assert.Null(game.Get<MissionReasons>().FindPrize(upgrade));
    }

    /// <summary>It comes in the moment of the purchase that has won the rank, and that needs what little is seen of the site.</summary>
    [Fact]
    public void LastMissionPromisesTheNextRankAboveAWindowTooAndLeavesTheSiteInSight()
    {
        game.OpenBuilding(UpgradeGroups.GoldMine);

        foreach (var mission in Service.Missions.ToList())
        {
            mission.Finish();

            // Stops claiming while two are left, one more than in the test of the last mission.
            // The tap on the button below then takes the count from two to one, and the promise
            // may appear only after it.
            if (Service.CalculateUnclaimedMissionsCount() > 2)
            {
                mission.TryClaim(showSfx: false);
            }
        }

        game.Play(4);
        Assert.DoesNotContain("Rank up!", ShownTexts);
        game.Tap(view.ClaimButton);
        game.Play(0.5);
        Assert.Equal((1, PrestigeState.Claim), (Service.CalculateUnclaimedMissionsCount(), view.State));
        Assert.Contains("Rank up!", ShownTexts);

        // Nothing that he has bought puts it off.
        game.Get<ArrivalSignal>().Dispatch([default]);
        game.Play(0.5);
        Assert.True(view.Panel.IsActive);
        var site = FreeCanvas.BesideWindow;
        // The panel may cover at most a twentieth of the free part of the screen: of a site of 400
        // by 300, which is 120000, no more than 6000.
        Assert.InRange(Area.Of(view.Panel).Common(site), 0, 0.05f * site.Size.X * site.Size.Y);
    }

    /// <summary>
    /// The bar and the badge sit together but lead to different windows. The first must be closed
    /// before the badge is tapped.
    /// </summary>
    [Fact]
    public void RankOnTheScreenLeadsToItsRoadAndItsMissions()
    {
        game.Tap(bar);
        game.Play(1);
        Assert.IsType<MissionsPopupView>(Popup);
        game.Close(WindowLayers.Popup);
        game.Play(1);
        game.Tap(game.Host.Scene.All<CounterBar>().Single().Badge);
        game.Play(1);
        Assert.True(game.IsOpen<PrestigeMapView>());
    }

    [Fact]
    public void FullBarOfTheRankLeadsToTheNextOne()
    {
        Service.FinishRank();
        game.Play(1);
        game.Tap(bar);
        game.Play(1);
        // The window must hold exactly one label with this text, or Single throws. Tapping it has
        // to open the rank window in its place.
        game.Tap(Popup!.Element.Labels().Single(static label => label.Text == "Rank up!"));
        game.Play(1);
        Assert.IsType<RankUpPopupView>(Popup);
    }

    [Fact]
    public void MissionToHurryVehiclesPutsOneUnderTheFinger()
    {
        game.Play(12);
        // The cheers are copied into a list beforehand, so that Except leaves only those that the
        // call for the vehicle has added.
        var cheers = game.Host.Scene.All<Cheer>().ToList();
        var truck = FindCalled();
        Assert.Single(game.Host.Scene.All<Cheer>().Except(cheers));
        game.Tap(truck.SceneObject.GetBelow<BoxCollider>()!);
        Assert.True(truck.IsAccelerated);

        // Whoever has just tapped all of them is answered as well.
        game.Host.Scene.All<IVehicleView>().ToList().ForEach(static vehicle => vehicle.SpeedUp());
        // Sends the camera home in no time, since FindCalled judges by the zoom and would
        // otherwise pass on the view left by the first call.
        CameraPilot.I!.Fly(new Leg(CameraPilot.I.Home, 0));
        game.Play(0.2);
        FindCalled();

        // Follows the first mission to its vehicle and returns the one in the middle. The camera
        // must be closer than at home, and exactly one truck may be within a quarter of the
        // screen's width of the centre: on a screen 800 wide, 200.
        TruckBase FindCalled()
        {
            MissionWays.ToVehicle(game.Get<MissionWays>(), Service.Missions[0]);
            game.Play(1.2);
            Assert.True(CameraPilot.I!.Zoom.Size < CameraPilot.I.Home.Size);
            var half = game.Host.Screen.Size / 2;
            return Assert.Single(game.Host.Scene.All<TruckBase>(), truck =>
                Vector2.Distance(Camera.Main!.ToScreen(truck.Position), half) < 0.5f * half.X);
        }
    }

    [Fact]
    public void CountersKnowWhatIsClaimedBehindALesson()
    {
        // Needs a player of a higher rank with a known number of gems. The counter has to show the
        // new number after the rank's missions are finished, not the 100 he began with.
        using var run = new GameRun(hasSite: true, player: new() { Level = 5, Soft = 5000, Hard = 100 });
        run.Play(9);
        run.Get<IPrestigeService>().FinishRank();
        run.Play(1);
        var gems = run.Player.Hard;
        Assert.True(gems > 100);
        Assert.Equal($"{gems}", run.Host.Scene.All<CounterBar>().Single().Gems.Number.Text);
    }

    [Fact]
    public void ListShowsWhatIsNearestToItsEndFirstAndFollowsWhatThePlayerDoes()
    {
        game.Tap(view.Panel);
        game.Play(1);
        Assert.IsType<MissionsPopupView>(Popup);
        var rows = game.Host.Scene.All<MissionItemView>().ToList();
        Assert.Equal(Service.GetMissionsList(), rows.Select(row => row.Mission));
        // Sorting by progress is stable, so rows with equal progress don't upset the comparison.
        Assert.Equal(rows.OrderByDescending(row => row.Mission!.Progress), rows);

        var last = rows[^1].Mission!;
        Assert.DoesNotContain(Icons.Check, Marks(rows));
        // Validating with the full target completes the mission. Its row must bear the check mark
        // at once, without any time passing.
        last.Validate(last.Target, append: false);
        Assert.Equal(Icons.Check, Marks(rows)[^1]);
    }

    /// <summary>It is lit for what it counts, and the next mission comes up. After the last one he finds the next rank outside.</summary>
    [Fact]
    public void WhatIsClaimedInTheListFliesToItsCounterAndMakesRoom()
    {
        game.Tap(view.Panel);
        game.Play(1);
        var first = Claim();
        Assert.NotEmpty(game.Host.Scene.All<Reflection>());
        game.Play(1.5);
        // A claimed mission goes to the end of the list, which lets the next one move up to where
        // Claim looks for it.
        Assert.Same(first, game.Host.Scene.All<MissionItemView>().Last().Mission);

        while (Service.CalculateUnclaimedMissionsCount() > 0)
        {
            Claim();
            game.Play(1.5);
        }

        // With nothing left to claim the list closes by itself, and the panel outside calls for
        // the next rank.
        Assert.Null(Popup);
        Assert.Equal(PrestigeState.RankUp, view.State);

        // Takes the first mission, finishes it and taps its row. It needs the list to be open and
        // throws if the mission has no row.
        Mission Claim()
        {
            var mission = Service.GetMissionsList()[0];
            mission.Finish();
            game.Tap(game.Host.Scene.All<MissionItemView>().Single(row => row.Mission == mission));
            game.Play(0.3);
            Assert.True(mission.Claimed);
            return mission;
        }
    }

    /// <summary>Else the last tap would lead away, to what the player has still to do.</summary>
    [Fact]
    public void NoRowOfTheListMovesUnderAFingerThatClaimsOneAfterTheOther()
    {
        game.Player.Level = 6;
        game.Get<GameFlowModel>().GetBuilding(UpgradeGroups.DiamondMine)!.Bought = true;
        Service.RecreateMissionsForLevel();
        var done = Service.Missions.Take(4).ToList();
        done.ForEach(static mission => mission.Finish());
        game.Open<MissionsPopupView>();
        game.Play(1);
        // The places are measured once, before the first tap, so a row that moved too early would
        // put the wrong mission under a later tap.
        var places = game.Host.Scene.All<MissionItemView>().Where(static row => row.Mission!.HasReward).Select(game.Host.MiddleOf).ToList();

        foreach (var place in places)
        {
            game.Tap(place);
            game.Play(0.35);
        }

        game.Play(1);
        Assert.All(done, static mission => Assert.True(mission.Claimed));
        Assert.IsType<MissionsPopupView>(Popup);
        // After the pause the claimed rows have made room, and one that is still unclaimed stands
        // first.
        Assert.False(game.Host.Scene.All<MissionItemView>().First().Mission!.Claimed);
    }

    /// <summary>Whatever a mission asks for, the player finds it, also from another window: where he has no mine yet, he sees what that takes.</summary>
    [Theory]
    [InlineData(7)]
    [InlineData(8)]
    [InlineData(10)]
    public void RowsLeadToWhereTheirMissionsCanBeDone(int rank)
    {
        using var run = new GameRun(hasSite: true, player: new() { Level = rank, Soft = 5000 });
        run.Play(9);
        var windows = run.Get<IMiningWindowService>();

        foreach (var mission in run.Get<PrestigeService>().Missions.ToList())
        {
            // Each mission starts from the refinery's window with the list above it, so a row also
            // has to get the player out of a window that is already open.
            run.OpenBuilding(UpgradeGroups.GoldRefinery).Play(1);
            run.Open<MissionsPopupView>();
            run.Play(1);
            run.Tap(run.Host.Scene.All<MissionItemView>().Single(row => row.Mission == mission));
            run.Play(1.5);
            // A popup counts before a window beneath it. Null means that both layers are empty, as
            // for a mission that is done out on the site.
            Type? seen = (windows.GetOpenWindow(WindowLayers.Popup) ?? windows.GetOpenWindow(WindowLayers.Window))?.GetType();
            var building = mission.Context.SingleBuilding;
            // Also true if the mission names no single building, since the condition then yields
            // null. It is false only for a building that has to be bought with something else
            // first.
            var isMine = building?.BoughtWith is null;
            Assert.Equal(
                mission.Kind.Name switch
                {
                    "UseMission" => null,
                    "TriggerMission" when mission.Kind.Type == "quest_time_1" => typeof(DailyBonusWindowView),
                    "TriggerMission" => typeof(ShopView),
                    "HireManagerMission" or "HaveManagerCardsMission" => typeof(ShopView),
                    "LevelUpManagerMission" or "HaveManagerLevelMission" => typeof(StaffCollectionView),
                    _ when isMine => typeof(TierWindowView),
                    _ => run.Get<GameFlowModel>().GetBuilding(building!.BoughtWith!.Group)!.PopupType,
                },
                seen);
            // The type of the window does not tell whose it is, so the tier model must also have
            // the mission's building selected.
            Assert.True(building == null || !isMine || run.Get<TiersModel>().CurrentUpgradeGroup == building.Group);
            run.Close(WindowLayers.All);
            run.Play(1);
        }

        Assert.Empty(run.Errors);
    }

    /// <summary>He can do nothing for them now, however near they are to their end.</summary>
    [Fact]
    public void WhatWaitsForAnotherDayComesAfterWhatCanBeDoneAndTellsWhatItWaitsFor()
    {
        using var run = new GameRun(hasSite: true, player: new() { Level = 9, Soft = 5000 });
        run.Play(9);
        var missions = run.Get<PrestigeService>();
        var welcome = missions.Missions.Single(static mission => mission.Kind.Type == "quest_time_2");
        // One short of the target it is nearly done, yet it has to be last in the list. Once
        // finished it goes straight to the front, because a claim need not wait.
        welcome.Validate(welcome.Target - 1, append: false);
        Assert.Same(welcome, missions.GetMissionsList()[^1]);
        run.Open<MissionsPopupView>();
        run.Play(1);
        run.Tap(run.Host.Scene.All<MissionItemView>().Single(row => row.Mission == welcome));
        run.Play(1);
        Assert.Contains("Take a break of 5m", run.Host.Scene.All<Label>().Select(static label => label.Text));
        welcome.Finish();
        Assert.Same(welcome, missions.GetMissionsList()[0]);
    }

    /// <summary>A warehouse sells larger vehicles as well, and those don't count. The next one is for sale further down.</summary>
    [Fact]
    public void MissionForVehiclesLeadsToOneThatCounts()
    {
        game.Host.Screen.Resize(800, 1280);
        // Raises the ore vehicles directly, without a purchase, before the way to the warehouse is
        // taken.
        game.Unit(Line.Gold.OreVehicles.Amount).Level++;
        var lorry = game.Unit(Line.Gold.Lorries.Amount);
        // The coins are just enough for one lorry, and the level must be 2 after the tap. The tap
        // can reach the row only if the window has been brought to it.
        game.Player.Coins = lorry.UpgradeCost;
        MissionWays.ToWarehouse(game.Get<MissionWays>(), Service.Missions.Single(static mission => mission.Kind.Name == "LevelItemsMission"));
        game.Play(1);
        game.Tap(game.Host.Scene.All<UpgradeRow>().Single(row => row.Offer == lorry).Button);
        Assert.Equal(2, lorry.Level);
    }

    /// <summary>Taps on the lawn beside everything, which brings the reward to its counter sooner.</summary>
    private void TakeReward()
    {
        // The point is 3% from the left edge and halfway down, for example 24 across on a screen
        // 800 wide. Time passes after each tap so that the reward can arrive.
        for (var tap = 0; tap < 2; tap++)
        {
            game.Tap(game.Host.Screen.Size * new Vector2(0.03f, 0.5f));
            game.Play(1);
        }
    }

    /// <summary>
    /// Gives one entry for each row in the same order, so that the last entry belongs to the last
    /// row. Null stands for a tile without a mark.
    /// </summary>
    private static List<Sprite?> Marks(List<MissionItemView> rows) =>
        rows.ConvertAll(row => row.Children.OfType<IconTile>().Single().Mark);

    private IEnumerable<string> ShownTexts => view.Panel.Texts();

    /// <summary>
    /// The panel's first text is taken as the title. First throws if the panel has no text.
    /// </summary>
    private string ShownTitle => ShownTexts.First();

    /// <summary>
    /// Looks at the popup layer alone: null does not mean that no window of a building is open, as
    /// that is in another layer.
    /// </summary>
    private BaseWindow? Popup => game.Get<IMiningWindowService>().GetOpenWindow(WindowLayers.Popup);
}
