using Engine.Canvas;
using Engine.Input;
using Player;
using Shaftwell.Cameras;
using Shaftwell.Core;
using Shaftwell.Production;
using Shaftwell.Progression;
using Shaftwell.Rewards;
using Shaftwell.Shop;
using Shaftwell.Statistics;
using Shaftwell.Tutorial;
using Shaftwell.Ui;
using Shaftwell.Upgrades;

namespace GameTests.Lessons;

/// <summary>Which lessons come by themselves, and in which order.</summary>
public sealed class CheckForTutorialsTests
{
    [Fact]
    public void LessonsThatAreDueFollowEachOther()
    {
        using var game = new GameRun(
            hasSite: true,
            hasPresent: true,
            player: new() { Level = 2, Soft = 5000 },
            lessons: [.. ShaftwellTutorials.All.Except([ShaftwellTutorials.Main, ShaftwellTutorials.VipBonus])]);
        var begun = new List<string>();
        game.Get<TutorialService>().OnTutorialBeginEvent.Add(begun.Add);

        // Until the player has closed what a lesson has left open, he has his peace.
        game.Get<TutorialService>().OnTutorialCompleteEvent.Add(_ => game.Close(WindowLayers.All));
        game.PlayLesson(minutes: 6, lesson: ShaftwellTutorials.DailyBonus);
        Assert.Equal([ShaftwellTutorials.Gems, ShaftwellTutorials.MissionsOldPlayers, ShaftwellTutorials.DailyBonus], begun);
        Assert.Empty(game.Errors);
    }

    /// <summary>Otherwise he would use up the gift before the guide speaks of it, and she would take the next one from him.</summary>
    [Fact]
    public void WhoeverFindsTheShopBeforeItsLessonIsTaughtThere()
    {
        using var game = OpenShop(coins: 0);
        game.PlayLesson(minutes: 1, lesson: ShaftwellTutorials.Gems);
        Assert.Equal(1, game.Get<IInventory>().Get<SmallFastForwardInventoryItem>().Amount);
        Assert.True(game.IsOpen<ShopView>());

        // The second tap of a hasty finger was meant for the guide.
        game.Tap("17m", seconds: 0.2);
        Assert.Null(game.Host.Scene.First<FastForwardPopupView>());
        game.Play(0.5);
        game.Tap("17m", seconds: 0.2);
        Assert.NotNull(game.Host.Scene.First<FastForwardPopupView>());
        Assert.Empty(game.Errors);
    }

    /// <summary>Either he has left before she begins, or she keeps the shop open of which she speaks.</summary>
    [Theory]
    [InlineData(0.22)]
    [InlineData(0.3)]
    [InlineData(0.5)]
    public void WhoeverLeavesTheShopAtOnceIsNotTaughtBesideIt(double seconds)
    {
        using var game = OpenShop(coins: 0);
        game.Play(seconds, 0.02);
        game.Tap((Element)game.Host.Scene.First<ShopView>()!.CloseButton!.SceneObject);
        game.Play(1);
        Assert.Equal(game.IsOpen<ShopView>(), game.Get<ITutorialService>().IsRunning);
    }

    /// <summary>Skipped time would bring him less before he has bought that. If he uses it all the same, nobody has to tell him how.</summary>
    [Fact]
    public void WhoeverHasCoinsForOurTipLooksRoundTheShopInPeace()
    {
        using var game = OpenShop(coins: 5000);
        game.Play(5);
        Assert.False(game.Get<ITutorialService>().IsRunning);
        game.Get<IFastForward>().Use(game.Get<IFastForward>().Options[0]);
        Assert.True(game.Get<ITutorialService>().IsTutorialDone(ShaftwellTutorials.Gems));
        Assert.Empty(game.Errors);
    }

    /// <summary>While the list runs, or while she says her last words.</summary>
    [Theory]
    [InlineData(6)]
    [InlineData(7)]
    public void OneTapLeavesTheShopOnceTheSkippedTimeIsPaid(int step)
    {
        using var game = OpenShop(coins: 0);
        game.PlayLesson(minutes: 1, lastStep: step, lesson: ShaftwellTutorials.Gems);
        game.Play(0.5);
        game.Tap((Element)game.Host.Scene.First<ShopView>()!.CloseButton!.SceneObject);
        game.Play(3);
        Assert.Null(game.Host.Scene.First<ShopView>());
        Assert.False(game.Get<ITutorialService>().IsRunning);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void WhatThePlayerHasDoneByHimselfNeedsNoLesson()
    {
        string[] lessons = [ShaftwellTutorials.Exchange, ShaftwellTutorials.Tiers, ShaftwellTutorials.StatisticPanel];
        using var game = new GameRun(player: new() { Level = 2, Soft = 5000 }, lessons: lessons);
        game.Start();
        game.Get<EnvironmentModel>().GetUnitModelsByTier(UpgradeGroups.Exchange, 1, includeNextTier: true).First().Buy(spendMoney: false);
        game.Player.Coins = 1e9;
        game.Get<TiersModel>().UpgradeTierLevel(UpgradeGroups.GoldMine);
        game.Open<StatisticsWindowView>();
        game.Play(1);

        // A game that is killed now knows it next time.
        Assert.Superset(lessons.ToHashSet(), SaveService.Peek<TutorialData>("TutorialSave.data")!.TutorialIds.ToHashSet());
    }

    /// <summary>In whichever order.</summary>
    [Theory]
    [InlineData("chest", "training")]
    [InlineData("training", "chest")]
    public void WhoeverHasOpenedAChestAndTrainedAManagerKnowsBoth(string first, string last)
    {
        using var game = new GameRun(player: new() { Level = 2, Soft = 1 }, lessons: [ShaftwellTutorials.Gacha, ShaftwellTutorials.Tokens]);
        game.Start();
        var manager = game.Get<IStaffCollectionModel>().StaffList[0];
        manager.LevelUpStaff();
        Do(first);
        Assert.False(game.Get<ITutorialService>().IsTutorialDone(ShaftwellTutorials.Gacha));
        Do(last);
        Assert.True(game.Get<ITutorialService>().IsTutorialDone(ShaftwellTutorials.Gacha));
        Assert.True(game.Get<ITutorialService>().IsTutorialDone(ShaftwellTutorials.Tokens));

        void Do(string deed)
        {
            if (deed == "chest")
            {
                game.Get<RewardService>().AddReward(new AnimatedChestReward(ChestTypes.Free), resolve: true, showSfx: true);
            }
            else
            {
                game.Get<IStaffCollectionModel>().UpgradeStaff(manager);
            }
        }
    }

    /// <summary>The guide says her last words only to somebody who still looks at it.</summary>
    [Fact]
    public void WhoeverGoesOnBuyingAfterHisFirstNextTierIsNotInterrupted()
    {
        using var game = BuildNextTier();
        var dialog = game.Host.Scene.All<TutorialDialogView>().Single();
        game.Play(5);
        Assert.False(dialog.IsActive);
        var row = game.Host.Scene.All<UiTierUpgradeSlot>().First();
        var level = row.Model!.Level;
        game.Tap((Element)row.UpgradeButton);
        Assert.Equal(level + 1, row.Model.Level);
        game.Play(5);
        Assert.False(dialog.IsActive);
        Assert.True(game.Get<ITutorialService>().IsTutorialDone(ShaftwellTutorials.Tiers));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void WhoeverLooksAtHisFirstNextTierHearsWhatItBrings()
    {
        using var game = BuildNextTier();
        game.PlayUntil(() => game.Host.Scene.All<TutorialDialogView>().Single().IsActive);

        // He may leave it at that: whatever his site earns from now on is kept.
        Assert.True(game.Get<SaveService>().IsSaveAllowed);
    }

    /// <summary>The guide leaves him free, so he sees it as he will see each later one.</summary>
    [Fact]
    public void FirstNextTierHasTheWholeOfAnUprightScreen()
    {
        using var game = BuildNextTier();
        game.Play(0.5);
        Assert.True(Area.Of(FindFrame(game).Close).Centre.Y < 0);
    }

    [Fact]
    public void WhoeverClosesTheWindowOfHisFirstNextTierIsBackAtOnce()
    {
        using var game = OfferNextTier(coins: 900e3);
        game.Host.Screen.Resize(1920, 1080);
        game.PlayLesson(minutes: 1, lastStep: 3, lesson: ShaftwellTutorials.Tiers);
        Assert.True(CameraPilot.I!.IsFlying);
        game.Tap(FindFrame(game).Close);
        game.Play(1.5);
        Assert.False(CameraPilot.I.IsFlying);
    }

    /// <summary>He is proud of what he has saved: nobody gives him coins for it.</summary>
    [Fact]
    public void NobodyIsAskedToBuildATierThatHeHasNotEarned()
    {
        using var game = OfferNextTier(coins: 20e3);
        game.Play(4);
        Assert.False(game.Get<ITutorialService>().IsRunning);
        Assert.False(game.Get<TiersModel>().CanUpgradeTier(UpgradeGroups.GoldMine));
        game.Player.Coins = 50e3;
        game.Play(12);
        Assert.Equal(ShaftwellTutorials.Tiers, game.Get<ITutorialService>().CurrentTutorialId);
    }

    /// <summary>He has saved for it, and needs nobody to point there.</summary>
    [Fact]
    public void WhoeverBuildsWhatHeHasSavedForIsNotInterrupted()
    {
        using var game = OfferNextTier(coins: 0);
        game.Play(20);
        game.Player.Coins = 50e3;
        game.Play(5);
        Assert.False(game.Get<ITutorialService>().IsRunning);
        game.Get<TiersModel>().UpgradeTierLevel(UpgradeGroups.GoldMine);
        game.Play(15);
        Assert.False(game.Get<ITutorialService>().IsRunning);
    }

    /// <summary>Beside the window of a wide screen he sees from near what he is about to build.</summary>
    [Fact]
    public void ViewStaysOnTheBuildingWhileTheGuideSpeaksOfItsNextTier()
    {
        using var game = OfferNextTier(coins: 0);
        game.Host.Screen.Resize(1920, 1080);
        game.Play(4);
        var view = CameraPilot.I!.Here;
        game.Player.Coins = 50e3;
        game.Play(13);
        Assert.Equal(ShaftwellTutorials.Tiers, game.Get<ITutorialService>().CurrentTutorialId);
        Assert.Equal(view, CameraPilot.I.Here);
    }

    /// <summary>One tap is enough to do something else, and then he is not asked again.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhoeverHasOtherPlansForHisCoinsIsFree(bool closesWindow)
    {
        using var game = OfferNextTier(coins: 50e3);
        game.Play(14);
        Assert.Equal(ShaftwellTutorials.Tiers, game.Get<ITutorialService>().CurrentTutorialId);
        var frame = FindFrame(game);
        game.Tap(closesWindow ? frame.Close : frame.Tabs.Children.OfType<Element>().ElementAt(1));
        game.Play(2);
        Assert.Equal(!closesWindow, game.IsOpen<TierWindowView>());
        Assert.Equal(
            closesWindow ? UpgradeGroups.GoldMine : UpgradeGroups.GoldRefinery, game.Get<TiersModel>().CurrentUpgradeGroup);
        Assert.Equal(1, game.Get<TiersModel>().GetTierLevel(UpgradeGroups.GoldMine));
        Assert.True(game.Get<ITutorialService>().IsTutorialDone(ShaftwellTutorials.Tiers));
        Assert.False(game.Host.Scene.All<TutorialDialogView>().Single().IsActive);
    }

    [Fact]
    public void ListsAreAsThePlayerLeftThemWhileTheGuideSpeaksOfTheNextTier()
    {
        using var game = OfferNextTier(coins: 0);
        game.Play(1);
        var tabs = FindFrame(game).Tabs.Children.OfType<Element>().ToList();
        var list = game.Host.Scene.All<PaperList>().Single();
        game.Tap(tabs[1]);
        list.Scrolled = 0;
        game.Play(1);
        game.Tap(tabs[0]);
        game.Player.Coins = 50e3;
        game.Play(18);
        Assert.Equal(ShaftwellTutorials.Tiers, game.Get<ITutorialService>().CurrentTutorialId);
        game.Tap(tabs[1]);
        Assert.Equal(UpgradeGroups.GoldRefinery, game.Get<TiersModel>().CurrentUpgradeGroup);
        Assert.Equal(0, list.Scrolled, 0.01);
    }

    [Fact]
    public void ButtonsOfTheScreenAnswerWhileTheGuideSpeaksOfTheNextTier()
    {
        using var game = OfferNextTier(coins: 50e3);
        game.Play(14);
        Assert.True(game.Get<ITutorialService>().IsRunning);
        game.Tap((Element)TutorialItemTagView.Of(ShaftwellTutorials.Tiers)["rank_badge"].SceneObject);
        game.Play(1);
        Assert.True(game.IsOpen<PrestigeMapView>());
    }

    [Fact]
    public void BackKeyClosesTheWindowWhileTheGuideSpeaksOfItsNextTier()
    {
        using var game = OfferNextTier(coins: 50e3);
        game.Play(14);
        Assert.True(game.Get<ITutorialService>().IsRunning);
        game.Press(Key.Back, seconds: 2);
        Assert.Equal(0, game.Get<IMiningWindowService>().GetOpenWindowsCount(WindowLayers.All));
        Assert.True(game.Get<ITutorialService>().IsTutorialDone(ShaftwellTutorials.Tiers));
    }

    /// <summary>But not for ever: he may have other plans.</summary>
    [Theory]
    [InlineData(true, 10)]
    [InlineData(false, 70)]
    public void LessonWaitsUntilThePlayerHasSpentHisCoins(bool spendsThem, double seconds)
    {
        using var game = new GameRun(hasSite: true, player: new() { Level = 2, Soft = 5000 }, lessons: [ShaftwellTutorials.Gacha]);
        game.Play(9);
        game.Get<StartTutorialSignal>().AskFor(ShaftwellTutorials.Gacha);
        game.Play(10);
        Assert.False(game.Get<ITutorialService>().IsRunning);

        if (spendsThem)
        {
            game.Player.Coins = 0;
        }

        game.Play(seconds);
        Assert.Equal(ShaftwellTutorials.Gacha, game.Get<ITutorialService>().CurrentTutorialId);
    }

    /// <summary>
    /// In a new rank there is always something that he can pay. Nobody disturbs him while he does, but he need not spend it all, and never waits
    /// for more than some minutes.
    /// </summary>
    [Theory]
    [InlineData(13, 10, 21)]
    [InlineData(23, 7, 9)]
    public void WhoeverAlwaysHasCoinsGetsHisLessonsToo(int purchases, double pace, double secondsLater)
    {
        using var game = new GameRun(hasSite: true, player: new() { Level = 2, Soft = 5000 }, lessons: [ShaftwellTutorials.Gacha]);
        game.Play(9);
        game.Get<StartTutorialSignal>().AskFor(ShaftwellTutorials.Gacha);

        for (var i = 0; i < purchases; i++)
        {
            game.Play(pace);
            Assert.False(game.Get<ITutorialService>().IsRunning);
            game.Get<Advice>().Best!.Unit!.Buy(spendMoney: false);
            game.Host.Input.Press(Key.MouseLeft);
            game.Play(0.1);
            game.Host.Input.Release(Key.MouseLeft);
        }

        game.Play(secondsLater);
        Assert.Equal(ShaftwellTutorials.Gacha, game.Get<ITutorialService>().CurrentTutorialId);
    }

    [Fact]
    public void RewardOfAMissionStaysInSightBesideTheGuide()
    {
        using var game = new GameRun(hasSite: true, player: new() { Level = 3, Soft = 0 }, lessons: [ShaftwellTutorials.Gacha]);
        game.Play(9);
        game.Get<StartTutorialSignal>().BeginNow(ShaftwellTutorials.Gacha);
        game.Play(1);
        game.Get<IPrestigeService>().Missions[0].Finish();
        game.Play(2);
        var claim = game.Host.Scene.First<PrestigeMissionsView>()!.ClaimButton;
        var words = game.Host.Scene.All<TutorialDialogView>().Single().Panel;
        Assert.True(claim.IsActive && words.IsActive);
        Assert.Equal(0, Area.Of(claim).Common(Area.Of(words)));
    }

    [Fact]
    public void WindowThatStaysOpenBesideANewSiteHoldsUpNoLesson()
    {
        using var game = new GameRun(hasSite: true, player: new() { Level = 3, Soft = 0 });
        game.Play(9);
        game.Get<PrestigeSwitchedSignal>().Dispatch();
        game.Play(6);
        game.Open<TierWindowView>();
        game.Play(30);
        Assert.True(game.IsOpen<TierWindowView>());
        Assert.False(game.Get<TutorialService>().MustWait);
    }

    /// <summary>Those for which more waits come again until he has heard them.</summary>
    [Theory]
    [InlineData(3, ShaftwellTutorials.Gacha, ShaftwellTutorials.Exchange)]
    [InlineData(4, ShaftwellTutorials.Gems, ShaftwellTutorials.Gacha, ShaftwellTutorials.Exchange, ShaftwellTutorials.MiniMine)]
    [InlineData(7, ShaftwellTutorials.Gems, ShaftwellTutorials.Gacha, ShaftwellTutorials.Exchange, ShaftwellTutorials.PrestigeUpgrade)]
    [InlineData(10, ShaftwellTutorials.Gems, ShaftwellTutorials.Gacha, ShaftwellTutorials.Exchange)]
    public void EachRankBringsItsLessons(int rank, params string[] expected)
    {
        using var game = new GameRun(player: new() { Level = rank, Soft = 1 }, lessons: [.. ShaftwellTutorials.All.Except(
        [
            ShaftwellTutorials.Main, ShaftwellTutorials.MissionsOldPlayers, ShaftwellTutorials.RankUpOldPlayers,
            ShaftwellTutorials.Tokens, ShaftwellTutorials.VipBonus,
        ])]);
        var requests = new List<string>();
        game.Get<StartTutorialSignal>().Add((lesson, _) => requests.Add(lesson));
        game.Play(7);
        Assert.Equal(expected, requests);
    }

    /// <summary>The guide calls him to the mine, and does not talk of something else on his way there.</summary>
    [Fact]
    public void WhoeverHearsThatAMineIsForSaleCanBuyItAndLookAtItFirst()
    {
        using var game = new GameRun(
            hasSite: true,
            player: new() { Level = 4, Soft = 100000 },
            lessons: [ShaftwellTutorials.MiniMineUnlocked, ShaftwellTutorials.StatisticPanel]);
        game.Play(9);
        game.Unit(Line.Gold.OreVehicles.Amount).Level = 2;
        game.Unit(Line.Gold.Lorries.Amount).Level = 2;
        game.Play(0.1);
        game.Unit(Line.Gold.Lorries.Speed).Level = 2;
        game.Play(0.1);

        // The mine asks for them with each purchase.
        Assert.Equal(2, game.Get<ITutorialService>().TutorialQueueLength);
        game.PlayLesson(minutes: 2, lesson: ShaftwellTutorials.MiniMineUnlocked);
        game.Play(10);
        game.Get<GameFlowModel>().GetBuilding(UpgradeGroups.MiniMine)!.Buy();
        game.Play(20);
        Assert.False(game.Get<ITutorialService>().IsRunning);
        game.Play(60);
        Assert.Equal(ShaftwellTutorials.StatisticPanel, game.Get<ITutorialService>().CurrentTutorialId);
    }

    /// <summary>Nothing is saved while the guide speaks, and the player may leave before the end.</summary>
    [Fact]
    public void RewardsThatTheStartClaimsAreKeptBeforeTheLesson()
    {
        using var before = new GameRun(player: new() { Level = 3, Soft = 1 });
        before.Start();
        before.Get<IPrestigeService>().Missions.Finish();
        before.Host.Quit();
        using var game = new GameRun(before.Host.DataFolder, lessons: [ShaftwellTutorials.RankUpOldPlayers]);
        game.Play(7);
        Assert.Equal(ShaftwellTutorials.RankUpOldPlayers, game.Get<ITutorialService>().CurrentTutorialId);
        Assert.Equal(game.Player.Hard, SaveService.Peek<PlayerSave>("player.save")!.Hard);
    }

    /// <summary>The claim that is still missing first shows its reward.</summary>
    [Fact]
    public void LessonAboutTokensComesWithAMission()
    {
        using var game = new GameRun(player: new() { Level = 3, Soft = 1 }, lessons: [ShaftwellTutorials.Tokens]);
        var requests = new List<string>();
        game.Get<StartTutorialSignal>().Add((lesson, _) => requests.Add(lesson));
        game.Start();
        var player = game.Player;
        player.Experience = player.ExpLow + 4;
        Assert.DoesNotContain(ShaftwellTutorials.Tokens, requests);
        game.Get<RewardItemModel>().OnAnimationEnded.Raise();
        Assert.Contains(ShaftwellTutorials.Tokens, requests);
    }

    private static WindowFrame FindFrame(GameRun game) => (WindowFrame)game.Host.Scene.FirstRunning<TierWindowView>()!.SceneObject;

    /// <summary>As the guide asks him to; then she waits.</summary>
    private static GameRun BuildNextTier()
    {
        var game = OfferNextTier(coins: 900e3);
        game.PlayLesson(minutes: 1, lastStep: 3, lesson: ShaftwellTutorials.Tiers);
        Assert.Equal(2, game.Get<TiersModel>().GetTierLevel(UpgradeGroups.GoldMine));
        return game;
    }

    /// <summary>Nothing is left to buy for the mine, nor for what takes its ore: so a better mine pays.</summary>
    private static GameRun OfferNextTier(double coins)
    {
        var game = new GameRun(hasSite: true, player: new() { Level = 2, Soft = 0 }, lessons: [ShaftwellTutorials.Tiers]);
        game.Play(9);
        game.Player.Coins = coins;

        foreach (var unit in Line.Gold.Chain
            .SelectMany(building => game.Get<EnvironmentModel>().GetUnitModelsByTier(building.Group, 1, includeNextTier: true))
            .Where(static unit => unit.Type != Line.Gold.Refinery.Capacity))
        {
            unit.BuyFirstTier();
        }

        game.Open<TierWindowView>();
        return game;
    }

    /// <summary>With one fast-forward that is his, and one more.</summary>
    private static GameRun OpenShop(double coins)
    {
        var game = new GameRun(hasSite: true, player: new() { Level = 1, Soft = 0 }, lessons: [ShaftwellTutorials.Gems]);
        game.Play(9);
        game.Player.Level = 2;
        game.Player.Coins = coins;
        game.Get<IInventory>().Get<SmallFastForwardInventoryItem>().AddAmount(1);
        game.Open<ShopView>(options: new ShopViewOptions { Path = "hc_counter" });
        return game;
    }
}
