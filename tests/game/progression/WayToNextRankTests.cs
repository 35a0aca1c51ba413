/*
 * Takes a player from a full bar to the next rank and checks what he sees and gets on the way. The
 * way leads from the rank-up button over RankUpPopupView, the map and RankUpScreenView to the
 * chest, and each step starts from the state that the one before has left. The tests let time pass
 * with Play and then read the windows, labels and player, so the seconds and the order of the
 * calls belong to what is checked. Some tests skip the first steps and open a window or send a
 * signal themselves.
 */
using System.Numerics;
using Engine.Canvas;
using Engine.Input;
using Engine.Picture;
using Player;
using Shaftwell.Core;
using Shaftwell.Production;
using Shaftwell.Progression;
using Shaftwell.Rewards;
using Shaftwell.Scene;
using Shaftwell.Ui;
using Wicker.Models;
using Wicker.Services;
using Wicker.Tools;

namespace GameTests.Progression;

/// <summary>A player with a full bar taps his way to the next rank.</summary>
public sealed class WayToNextRankTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for each test case, so no case sees the player of another. Two
    /// tests hide this field with a local run of the same name, because they need another player.
    /// </summary>
    private readonly GameRun game = new(hasSite: true);

    public void Dispose() => game.Dispose();

    private IPlayerModel Player => game.Player;

    /// <summary>
    /// Asks the service anew at each access, so the same expression can give null before a Play and
    /// a window after it.
    /// </summary>
    private BaseWindow? Popup => game.Get<IMiningWindowService>().GetOpenWindow(WindowLayers.Popup);

    private BaseWindow? Window => game.Get<IMiningWindowService>().GetOpenWindow(WindowLayers.Window);

    [Fact]
    public void TapLeadsOverTheRoadToTheNewRankAndAFreshSite()
    {
        FillBar();
        var hasPressed = 0;
        // Stays null until the model reports a season, so the later comparison with Grass also
        // proves that the report came.
        Season? coming = null;
        game.Get<SwitchPrestigeBtnPressedSignal>().Add(() => hasPressed++);
        game.Get<DynamicEnvironmentModel>().Coming.Add(season => coming = season);
        game.Tap(game.Host.Scene.All<PrestigeMissionsView>().Single().RankUpButton);
        game.Play(1);
        Assert.IsType<RankUpPopupView>(Popup);
        // The tap on the mission panel opens the popup and no more. The signal belongs to the
        // button inside it, so the count goes from 0 to 1 only after the second tap.
        Assert.Equal(0, hasPressed);
        Assert.Contains(game.Host.Scene.All<Label>(), static label => label.Text == "+80%");
        // Both are read while the level is still 1, so the coins are those of rank 2. After the
        // change the same expressions would speak of another rank.
        var (promised, promise) = (game.Get<RankStart>().CoinsOf(Player.Level + 1), game.Get<RankStart>().Promise);
        // The button is found by the number of the coming rank in its text.
        game.Tap(game.Host.Scene.All<CandyButton>()
            .First(button => button.Text.Contains('2')));
        game.Play(0.3);
        Assert.Equal(1, hasPressed);
        Assert.Null(Popup);
        Assert.IsType<PrestigeMapView>(Window);

        // Before it is seen he takes leave of what he has built.
        game.Play(3);
        // The map is already the open window but cannot be seen yet; the farewell runs meanwhile.
        Assert.Equal(0, Window.Element.Alpha);
        AssertBackKeyDoesNothing();
        game.Play(8);
        Assert.Equal(Season.Grass, coming);
        Assert.IsType<RankUpScreenView>(Window);
        AssertBackKeyDoesNothing();

        // What the rank brings he has read already. The chest waits for him, however long he looks at it.
        Assert.DoesNotContain(Window.Element.Texts(), static text => text.Contains('%'));
        // A minute without a tap must leave the level at 1: the new rank begins with the tap on
        // the chest.
        game.Play(60);
        Assert.Equal(1, Player.Level);
        game.Tap(game.Host.Scene.All<ChestRender>().Single());
        game.Play(1.5);
        Assert.Equal((2, 0f), (Player.Level, Player.Progress));
        // FillBar left him 1e9 coins. Were the new coins added to those, the sum would lie far
        // above promised + 1000, so the range proves that the old ones are gone.
        Assert.InRange(Player.Coins, promised, promised + 1000);
        var chest = Assert.IsType<ChestRewardCollectionWindowView>(Window);
        game.Play(1);

        // Before he can train managers he reads nothing of their levels. What his coins buy he reads again.
        Assert.DoesNotContain("Level 1", chest.Element.Texts());
        // Each click moves on by one reward: the first to the promise, the second to the gems, the
        // third to the manager, and the fourth closes the window.
        chest.NextRewardButton.Click();
        game.Play(1);
        Assert.Contains(promise, chest.Element.Texts());

        // His first gems are as many as he finds at their counter.
        chest.NextRewardButton.Click();
        game.Play(2);
        Assert.Contains($"{game.Player.Hard}", chest.Element.Texts());

        // In the end the manager has his name, and not a number that nobody has spoken of.
        chest.NextRewardButton.Click();
        game.Play(1);
        // Single is a check as well: it throws unless exactly one manager has received cards.
        var manager = game.Get<IStaffCollectionModel>().StaffList.Single(static person => person.CardsCurrent > 0);
        var treasure = chest.Element.Texts().ToList();
        Assert.Contains(Localization.GetTranslation("ManagerName/" + manager.Name), treasure);
        // Whole texts are compared, so a longer text that has the number in it would not count.
        Assert.DoesNotContain($"{manager.CardsCurrent}", treasure);

        // He reads it as long as he likes.
        game.Play(10);
        // The same instance after ten seconds means that the window neither closes by itself nor
        // is opened anew.
        Assert.Same(chest, Window);
        chest.NextRewardButton.Click();
        game.Play(1);
        Assert.Null(Window);
        Assert.DoesNotContain(game.Errors, error => error.Contains("failed"));
    }

    /// <summary>
    /// The first two rows pass no mines, so the array is empty and at least 4 houses are expected;
    /// the other two pass four mines and expect at least 8.
    /// </summary>
    [Theory]
    [InlineData(1280, 720, 1)]
    [InlineData(720, 1280, 1)]
    [InlineData(1280, 720, 12, UpgradeGroups.MiniMine, UpgradeGroups.DiamondMine, UpgradeGroups.RubyMine, UpgradeGroups.EmeraldMine)]
    [InlineData(720, 1280, 12, UpgradeGroups.MiniMine, UpgradeGroups.DiamondMine, UpgradeGroups.RubyMine, UpgradeGroups.EmeraldMine)]
    public void ViewPassesAllMinesAndTheHousesOfGoldWhileHisIncomeIsCounted(int width, int height, int rank, params UpgradeGroups[] mines)
    {
        using var game = new GameRun(hasSite: true, player: new() { Level = rank, Soft = 5000 }, bought: mines);
        game.Host.Screen.Resize(width, height);
        game.Play(8);
        // Lists what the view still has to pass: houses without a line, those of the gold line,
        // and of other lines just the mine.
        var missed = game.Host.Scene.AllRunning<UpgradedBuilding>()
            .Where(static house => Building.Of(house.Group) is var building
                && (building.Line == null || building.Line == Line.Gold || building == building.Line.Mine))
            .ToList();
        // Without this an empty list would satisfy the last check though no house was ever looked
        // at.
        Assert.True(missed.Count >= 4 + mines.Length);
        // Begins the way directly, so neither a full bar nor the popup is needed.
        game.Get<WayToNextRank>().Begin();
        game.Play(1);
        var sum = game.Host.Scene.All<CanvasLayer>().Single(static layer => layer.Name == "Farewell");
        var road = game.Host.Scene.All<PrestigeMapView>().Single();
        var told = "";

        // Looks ten times in each second of play, until the map begins to show.
        while (road.Element.Alpha == 0)
        {
            // Joins the boxes of all labels into one. Aggregate has no seed here, so it throws if
            // the layer has no label.
            var words = sum.GetAllBelow<Label>().Select(Area.Of).Aggregate(static (all, label) => all.With(label));
            var (low, high) = Area.Around(Vector2.Zero, game.Host.Canvas.Size);
            // Takes the canvas in its full width, but from the upper bound of the words on, so a
            // house behind the words does not count as seen.
            var seen = new Area(low with { Y = words.High.Y }, high);
            // One look is enough to strike a house off. What counts is the point of its position,
            // not its whole picture.
            missed.RemoveAll(house => seen.Covers(game.Host.Canvas.FromWorld(house.SceneObject.WorldPosition, Camera.Main!)));
            told = sum.GetAllBelow<Label>().First().Text;
            game.Play(0.1);
        }

        // Selecting the groups makes a failure name the houses that were missed.
        Assert.Empty(missed.Select(static house => house.Group));
        // The text is the one from the last look, so the number may still change before that.
        Assert.StartsWith(StringHelper.ToIdleFormat(game.Get<SoftCurrencyIncomeModel>().TotalPerMinute) + "/", told);
    }

    /// <summary>Where frames take long, the badge still leaps when the chest sets out.</summary>
    [Theory]
    [InlineData(1280, 720)]
    [InlineData(720, 1280)]
    public void ChestOfARankCoversNoWordsOnASlowMachine(int width, int height)
    {
        game.Host.Screen.Resize(width, height);
        game.Play(8);
        game.Open<RankUpScreenView>(options: new RankUpScreenViewOptions());
        // Six seconds in steps of 0.14 are about 43 frames, some seven in a second.
        game.Play(6, frame: 0.14);
        AssertClear();

        // The window is turned.
        game.Host.Screen.Resize(height, width);
        game.Play(1);
        AssertClear();

        void AssertClear()
        {
            // Stars fly around it.
            var chest = Area.Of(game.Host.Scene.All<ChestRender>().Single().GetAllBelow<Image>().MaxBy(static image => image.Size.X)!);
            var words = game.Host.Scene.All<RankUpScreenView>().Single().Element.Labels().Select(Area.Of).ToList();
            // Assert.All passes on an empty list, so the labels have to be there first.
            Assert.NotEmpty(words);
            Assert.All(words, label => Assert.Equal(0, chest.Common(label)));
            // A label that lies wholly on the canvas needs no way into it; any other vector means
            // that it sticks out.
            Assert.All(words, label => Assert.Equal(Vector2.Zero, label.WayInto(Area.Around(Vector2.Zero, game.Host.Canvas.Size))));
        }
    }

    [Fact]
    public void ButtonOfTheRoadTellsItsNameOnlyToWhoeverSeesItFirst()
    {
        const string name = "Road of ranks";

        // A player who starts at rank 2 must not read the name within the first seven seconds.
        using (var later = new GameRun(hasSite: true, player: new() { Level = 2, Soft = 5000 }))
        {
            Assert.DoesNotContain(name, later.Play(7).Texts());
        }

        game.Play(7);
        // Here the rank rises from 1 to 2 while the game runs, and that brings the name.
        Player.Level = 2;
        game.PlayUntilThereIs(name);
    }

    [Fact]
    public void PlaceOnTheRoadTellsWhatItsRankWillBring()
    {
        game.Play(8);
        Player.Level = 2;
        game.Open<PrestigeMapView>();
        game.Play(1.5);
        var place = game.Host.Scene.All<MapItemView>().Single(static place => place.Level == 4);
        game.Tap(place.Labels().Single(static label => label.Text == "4"));
        game.Play(1);
        Assert.IsType<RankUpPopupView>(Popup);
        // The player is at rank 2, so a popup for his next rank would speak of 3. The text of 4
        // proves that the tapped place decides.
        Assert.Contains(game.Get<IRankBoosts>().Find(4)!.TotalText, Popup.Element.Texts());
        game.Tap("OK");
        Assert.Null(Popup);
        Assert.IsType<PrestigeMapView>(Window);
    }

    [Fact]
    public void RoadBesideTheSiteCountsWhatIsClaimedMeanwhile()
    {
        game.Host.Screen.Resize(1280, 720);
        game.Play(8);
        Player.Level = 2;
        // Makes the missions of rank 2 before the map opens, so that it starts counting at 0 of 6.
        game.Get<IPrestigeService>().RecreateMissionsForLevel();
        game.Open<PrestigeMapView>();
        game.Play(1.5);
        Assert.Contains("Missions 0/6", Window!.Element.Texts());
        game.Get<IPrestigeService>().Missions[0].Finish();
        // No Play follows, so the label has to change within the claim itself and not in a later
        // frame.
        game.Get<IPrestigeService>().TryClaimAll(showSfx: false);
        Assert.Contains("Missions 1/6", Window.Element.Texts());
    }

    [Fact]
    public void WhoTapsOnTheWayIsThereSooner()
    {
        FillBar();
        game.Tap(game.Host.Scene.All<PrestigeMissionsView>().Single().RankUpButton);
        game.Play(1);
        game.Tap(game.Host.Scene.All<CandyButton>()
            .First(button => button.Text.Contains('2')));
        var start = game.Host.Clock.Time;

        // The first test lets more than eleven seconds pass before it touches the chest. With taps
        // the new rank must be there in less than seven, and the check inside also ends the loop
        // if it never comes.
        while (Player.Level == 1)
        {
            game.Press(Key.MouseLeft, seconds: 0.2);
            Assert.True(game.Host.Clock.Time < start + 7);
        }

        game.Play(1);
        Assert.IsType<ChestRewardCollectionWindowView>(Window);
        Assert.Empty(game.Errors);
    }

    /// <summary>
    /// The names are those of the sprites, in the order in which they are shown. A manager needs
    /// one who is trained, a token needs some of that currency, and at rank 7 the rocket stands
    /// where ff-small stood.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 0)]
    [InlineData(2, 1, 0, "manager", "gem", "ff-small")]
    [InlineData(5, 0, 0, "gem", "ff-small")]
    [InlineData(5, 1, 6, "manager", "gem", "token", "ff-small")]
    [InlineData(7, 1, 0, "manager", "gem", "rocket")]
    public void PlayerIsToldToKeepOnlyWhatHeHas(int rank, int managers, int tokens, params string[] names)
    {
        using var other = new GameRun(
            player: new() { Level = rank, Soft = 5000, Hard = 20, PrestigeCurrency = tokens });
        other.Play(8);
        other.Get<IStaffCollectionModel>().StaffList.Take(managers).ToList().ForEach(static person => person.Level = 1);
        other.Open<RankUpPopupView>();
        other.Play(1);
        var kept = other.Host.Scene.All<Label>().LastOrDefault(static label => label.Text == "Yours for good");
        // Without the label, kept is null and the list becomes empty, which is what the first row
        // expects.
        Assert.Equal(names, kept?.Parent!.Children.SelectMany(static thing => thing.Children).OfType<Image>().Select(static image => image.Sprite!.Name) ?? []);
    }

    /// <summary>A document that forgets a rank, or asks for nothing there, is no end of the game.</summary>
    [Theory]
    [InlineData("""{"version":1,"data":{"1":[],"2":[]}}""")]
    [InlineData("""{"version":1,"data":{"2":[]}}""")]
    public void RankWithoutMissionsCanBeLeft(string document)
    {
        // Set before the first Play, so that the game starts with this document.
        game.Get<IRemoteConfig>().SetDefault("prestige_missions", document);
        game.Play(8);

        for (var rank = 1; rank <= 2; rank++)
        {
            // With no mission to fulfil the bar is full from the beginning, so FillBar is not
            // needed.
            Assert.Equal((rank, 1f), (Player.Level, Player.Progress));
            game.Tap(game.Host.Scene.All<PrestigeMissionsView>().Single().RankUpButton);
            game.Play(1);
            Assert.IsType<RankUpPopupView>(Popup);
            // Sends the signal directly instead of tapping in the popup. Closing all windows then
            // clears the way for the next round.
            game.Get<SwitchPrestigeSignal>().Dispatch();
            game.Play(3);
            game.Close(WindowLayers.All);
            game.Play(7);
        }

        Assert.Equal(3, Player.Level);
    }

    /// <summary>Tutorials, boosters and the shop wait for whoever is on his way.</summary>
    [Theory]
    [InlineData(typeof(PrestigeMapView), 1)]
    [InlineData(typeof(RankUpScreenView), 12)]
    public void NobodyWaitsForAWayThatWasBrokenOff(Type last, double seconds)
    {
        FillBar();
        Type[] way = [typeof(PrestigeMapView), typeof(RankUpScreenView)];

        // The range includes the last window: index 0 gives the map alone, index 1 gives both. As
        // they are queued, the second waits for the first, hence the longer time in its row.
        foreach (var window in way[..(Array.IndexOf(way, last) + 1)])
        {
            game.Get<OpenWindowSignal>().Dispatch(new OpenWindowRequest
            {
                Type = window,
                QueueOptions = QueueOptions.Queued,
                Options = { WindowOptions = new PrestigeMapOptions { IsAnimation = true }, AnimationOptions = AnimationOptions.Instant },
            });
        }

        game.Play(seconds);
        Assert.IsType(last, Window);
        // This has to be true first, or the same question after the closing would prove nothing.
        Assert.True(game.Get<IRewarding>().IsRewardingNow);
        game.Close(WindowLayers.Window);
        game.Play(5);
        Assert.False(game.Get<IRewarding>().IsRewardingNow);
        // Breaking off costs nothing: the rank is the old one and the bar is still full, so he can
        // set out again.
        Assert.Equal((1, 1f), (Player.Level, Player.Progress));

        // All that had left is back.
        Assert.All(game.Host.Scene.AllRunning<UpgradedBuilding>(), static house => Assert.Equal(Vector3.One, house.Model!.Scale));
    }

    /// <summary>Nothing on the site is worth its price any more. What waits is offered once, beside the window or above it.</summary>
    [Theory]
    [InlineData(800, 1280)]
    [InlineData(1280, 720)]
    public void MissionsLeadToTheNextRankThoughAWindowIsOpen(int width, int height)
    {
        using var game = new GameRun(hasSite: true, player: new() { Level = 2, Soft = 5000 });
        game.Host.Screen.Resize(width, height);
        game.Play(8);
        game.OpenBuilding(UpgradeGroups.GoldMine).Play(1);
        // Finished missions do not fill the bar until they are claimed, which the loop below does.
        game.Get<IPrestigeService>().Missions.Finish();
        var panel = game.Host.Scene.All<PrestigeMissionsView>().Single();

        while (game.Player.Progress < 1)
        {
            game.Play(3);
            game.Tap(panel.ClaimButton);
        }

        // The last prize may lie before everything: a tap anywhere takes it.
        for (var taps = 0; taps < 2 && !game.IsOpen<RankUpPopupView>(); taps++)
        {
            game.Play(3);
            game.Tap(panel.RankUpButton);
            game.Play(1);
        }

        var popup = Assert.IsType<RankUpPopupView>(game.Get<IMiningWindowService>().GetOpenWindow(WindowLayers.Popup));

        // What he has just won is not lost.
        Assert.Contains("Fast-forward", popup.SceneObject.Texts());
        Assert.Empty(game.Errors);
    }

    private void AssertBackKeyDoesNothing()
    {
        // Kept before the key is pressed, since Window would give whatever is open afterwards.
        var open = Window;
        game.Press(Key.Back, seconds: 0.5);
        Assert.Same(open, Window);
        Assert.Null(game.Get<IMiningWindowService>().GetOpenWindow(WindowLayers.System));
    }

    private void FillBar()
    {
        // The game needs its first seconds before the rank can be finished.
        game.Play(8);
        game.Get<IPrestigeService>().FinishRank();
        Player.Coins = 1e9;
        // Stops a test here if the bar is not full, before a later step fails for a less clear
        // reason.
        Assert.Equal(1, Player.Progress);
    }
}
