/*
 * Follows the guests who come by helicopter, from their arrival to the answer they get.
 * VIPBonusService decides whether and when one lands and leaves, GuestOffer shows the popup, pays
 * and reports one PopUpResult, and VIPBonusView shows the helicopter. Start gives a player whose
 * rank allows guests; StartWithGuest also waits until one has landed who will not stay for ever.
 * The tests then answer, hide or ignore the offer, and check the result, the coins and the
 * helipad.
 */
using Engine.Contacts;
using Engine.Input;
using Player;
using Shaftwell.Cameras;
using Shaftwell.Core;
using Shaftwell.Hud;
using Shaftwell.Production;
using Shaftwell.Progression;
using Shaftwell.Returning;
using Shaftwell.Rewards;
using Shaftwell.Scene;
using Shaftwell.Services;
using Shaftwell.Settings;
using Shaftwell.Tutorial;
using Shaftwell.Ui;
using Wicker.Services;

namespace GameTests.Returning;

public sealed class HelicopterTests : RestartTests
{
    /// <summary>
    /// Seconds of play, like Flight. A guest is expected after both together, and the tests add a
    /// few seconds, as in 120 + 6 + 5 = 131.
    /// </summary>
    private const int ShortestTime = 120;
    private const int Flight = 6;

    /// <summary>The first guest waits for the player for as long as it takes; later ones leave after a while.</summary>
    [Fact]
    public void GuestsComeAndGoAlsoAfterARestart()
    {
        // This run has to be disposed of before the next one opens the same folder.
        using (var game = Start())
        {
            var service = game.Get<VIPBonusService>();
            game.Play(ShortestTime + 3);
            // Three seconds past the waiting time he can be heard, but has not had the six seconds
            // he needs to land.
            Assert.Contains(game.Host.Sounds.Voices, voice => voice is { Clip.Name: "heli", IsOver: false });
            game.Play(Flight + 2);
            Assert.Equal((1, true), (service.HelicopterArrivesCount, service.HelicopterOnHelipad));
            game.Play(600);
            Assert.Equal((1, true), (service.HelicopterArrivesCount, service.HelicopterOnHelipad));
            // A guest who has landed cannot fly in again: the call leaves a line and changes
            // nothing.
            service.FlyInHelicopter();
            Assert.Contains("is on the helipad", game.Lines[^1].Text);
            service.FlyOutHelicopter();
            // The first call sends him off, the second finds him leaving already.
            service.FlyOutHelicopter();
            Assert.Contains("already flying out", game.Lines[^1].Text);
            // Two of the six seconds are over, so he is still in the air when he is called back.
            game.Play(2);
            service.FlyInHelicopter();
            Assert.Contains("flying OUT", game.Lines[^1].Text);
            game.Play(Flight);
            Assert.False(game.Host.Scene.First<VIPBonusView>()!.HelicopterView.Active);
        }

        using var next = Start();
        var again = next.Get<VIPBonusService>();
        // The number of guests outlives the restart; the guest on the helipad does not.
        Assert.Equal((1, false), (again.HelicopterArrivesCount, again.HelicopterOnHelipad));
        next.Play(ShortestTime + Flight + 5);
        Assert.Equal((2, true), (again.HelicopterArrivesCount, again.HelicopterOnHelipad));
        // This is the second guest, so he leaves when his time on the ground is over, and the
        // waiting begins anew for the third.
        next.Play(again.Config!.LandingTime);
        Assert.Equal((2, false), (again.HelicopterArrivesCount, again.HelicopterOnHelipad));
        next.Play(ShortestTime + Flight + 5);
        Assert.Equal((3, true), (again.HelicopterArrivesCount, again.HelicopterOnHelipad));
        Assert.Empty(next.Errors);
    }

    /// <summary>At the rank that brings guests one has to claim five missions, at a higher one none.</summary>
    [Fact]
    public void NobodyComesToABeginner()
    {
        using var game = Start(rank: 3);
        var service = game.Get<VIPBonusService>();
        var player = game.Player;
        game.Play(ShortestTime + Flight + 5);
        Assert.Equal((false, 0), (service.IsAllowed(), service.HelicopterArrivesCount));
        // Five points above the beginning of the rank stand for five claimed missions. The rank
        // stays 3, and guests are allowed without a restart.
        player.Experience = player.ExpLow + 5;
        game.Play(ShortestTime + Flight + 5);
        Assert.Equal((true, 1), (service.IsAllowed(), service.HelicopterArrivesCount));
    }

    /// <summary>What he paid would stay behind with the old one.</summary>
    [Fact]
    public void GuestWaitsForTheNextRank()
    {
        using var game = Start();
        var service = game.Get<VIPBonusService>();
        var missions = game.Get<PrestigeService>();
        missions.RecreateMissionsForLevel();
        // With all missions finished the next rank is near, and no guest comes even in four times
        // the shortest time, 480 seconds.
        missions.Missions.Finish();
        game.Play(4 * ShortestTime);
        Assert.Equal(0, service.HelicopterArrivesCount);

        // New missions are unfinished, so guests come again after the usual wait.
        missions.RecreateMissionsForLevel();
        game.Play(ShortestTime + Flight + 5);
        Assert.Equal(1, service.HelicopterArrivesCount);
    }

    /// <summary>While there is a lesson about him, the first guest comes with it, as soon as the player has his reward.</summary>
    [Fact]
    public void FirstGuestLandsWithHisLesson()
    {
        using var game = Start(rank: 1);
        var service = game.Get<VIPBonusService>();
        // Names the gem lesson alone as skipped, so the lesson about the guest is still to come.
        game.Get<TutorialService>().Skipped = [ShaftwellTutorials.Gems];
        game.Player.Level = 4;
        game.Play(ShortestTime * 2);
        // At rank 4 he would otherwise be there after about 131 seconds; here 240 pass without
        // him.
        Assert.Equal(0, service.HelicopterArrivesCount);
        game.Get<RewardItemModel>().OnAnimationEnded.Raise();
        // Raised twice, and still one guest comes.
        game.Get<RewardItemModel>().OnAnimationEnded.Raise();
        // Shorter than a flight: he stands on the helipad without the usual six seconds of flying
        // in.
        game.Play(2.1);
        Assert.Equal((1, true), (service.HelicopterArrivesCount, service.HelicopterOnHelipad));
    }

    /// <summary>He brings a lesson, and those reach him as well.</summary>
    [Fact]
    public void FirstGuestAlsoComesToAPlayerWhoNeverRests()
    {
        using var game = Start();
        game.Get<TutorialService>().Skipped = [ShaftwellTutorials.Gems];
        game.Play(0.1);
        game.Get<RewardItemModel>().OnAnimationEnded.Raise();

        // One long press follows another, so the player never rests. The loop ends with the lesson
        // or after 240 seconds, and the check below tells which it was.
        while (game.Host.Clock.Time < 240 && !game.Get<ITutorialService>().IsRunning)
        {
            game.Press(Key.MouseLeft, seconds: 7);
        }

        Assert.Equal(ShaftwellTutorials.VipBonus, game.Get<ITutorialService>().CurrentTutorialId);
    }

    [Theory]
    [InlineData("\"rewardVideoModulus\": 1", "\"rewardVideoModulus\": 0")]
    [InlineData("\"Mod2_step\": 0.25", "\"Mod2_step\": 0")]
    public void NobodyComesByADocumentThatDividesByNothing(string sound, string broken)
    {
        // Does not use Start, which plays the first eight seconds itself: the document has to be
        // replaced before those.
        using var game = new GameRun(Folder, hasSite: true);
        var document = game.Get<IDefaultConfigManager>().GetConfigElement("vip_bonus_config");
        // If the passage were missing, Replace would change nothing and the test would run with an
        // intact document.
        Assert.Contains(sound, document);
        game.Get<IRemoteConfig>().SetDefault("vip_bonus_config", document.Replace(sound, broken));
        game.Play(8);
        // One bad number makes the whole document count for nothing, and without it no guest is
        // allowed.
        Assert.Null(game.Get<VIPBonusService>().Config);
        Assert.False(game.Get<VIPBonusService>().IsAllowed());
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void GuestGivesTheIncomeOfSomeMinutes()
    {
        using var game = Start();
        var offer = game.Get<GuestOffer>();
        var perMinute = game.Get<SoftCurrencyIncomeModel>().IncomePerMinute;
        // Divided by the income of a minute, each reward becomes a number of minutes. Rounding
        // removes what the division leaves behind the decimal point, and 200 tries let both values
        // turn up.
        var minutes = Enumerable.Range(0, 200).Select(_ => Math.Round(offer.GetRewards() / perMinute, 3));
        Assert.Equal([2, 4], minutes.Distinct().Order());
    }

    /// <summary>A tap on the helicopter, and one on an answer; however often he taps, he is paid once.</summary>
    [Theory]
    [InlineData("", "No thanks", 0, PopUpResult.Cancel)]
    [InlineData("", "", 1, PopUpResult.RV)]
    [InlineData("A", "Claim", 1, PopUpResult.Free)]
    [InlineData("A", "", 2, PopUpResult.RV)]
    public void PlayerAnswersOnce(string group, string answer, int times, PopUpResult expected)
    {
        using var game = StartWithGuest(group);
        var player = game.Player;
        var results = new List<PopUpResult>();
        game.Get<GuestOffer>().OnPopUpClosed.Add(results.Add);
        game.Tap(Helipad(game).SceneObject.Get<BoxCollider>()!);
        game.Play(1);
        var film = game.Host.Scene.First<RVButtonView>()!;
        var label = game.Labels().FirstOrDefault(label => label.Text == answer);
        var before = player.Coins;

        // The second round repeats the answer, and must neither pay nor report again. Without a
        // matching label the film is claimed directly.
        for (var i = 0; i < 2; i++)
        {
            if (label != null)
            {
                game.Tap(label);
            }
            else
            {
                film.OnClaim.Raise(true);
            }
        }

        // A reward is worth 2 or 4 minutes, so one gives 1.9 to 4.1 and a doubled one 3.8 to 8.2.
        // For a refusal both limits are 0, and the coins must not change at all.
        Assert.InRange((player.Coins - before) / game.Get<SoftCurrencyIncomeModel>().IncomePerMinute, 1.9 * times, 4.1 * times);
        game.Play(10);
        // The list has exactly one entry, so a second report would fail here too.
        Assert.Equal([expected], results);
        Assert.False(Helipad(game).HelicopterView.Active);
        Assert.False(game.IsOpen<VIPBonusPopUp>());
        Assert.Empty(game.Errors);
    }

    /// <summary>Whatever takes the offer away, the guest has understood.</summary>
    [Theory]
    [InlineData("Escape")]
    [InlineData("window")]
    [InlineData("queue")]
    [InlineData("lesson")]
    public void GuestLeavesWhenHisOfferIsGone(string reason)
    {
        using var game = StartWithGuest();
        var results = new List<PopUpResult>();
        game.Get<GuestOffer>().OnPopUpClosed.Add(results.Add);
        game.Tap(GuestsButton(game));
        game.Play(1);
        Assert.True(game.IsOpen<VIPBonusPopUp>());

        switch (reason)
        {
            case "Escape":
                game.Host.Input.Press(Key.Back);
                break;
            case "lesson":
                game.Get<IMiningWindowService>().TutorialStartHideWindows();
                break;
            default:
                // Both rows put the settings before the offer and close them again; they differ in
                // how the new window treats the one it displaces.
                var queue = reason == "window" ? QueueOptions.Force : QueueOptions.ForceQueued;
                game.Open<SettingsWindow>(queue);
                game.Play(1);
                game.Close(WindowLayers.Popup);
                break;
        }

        game.Play(10);
        Assert.Equal([PopUpResult.Cancel], results);
        Assert.False(Helipad(game).HelicopterView.Active);
        // The offer must not return from the queue once the guest has taken his leave.
        Assert.Equal(0, game.Get<IMiningWindowService>().GetOpenWindowsCount(WindowLayers.All));
        // The next guest shows that the service has finished with this one and counts the time
        // again.
        game.Play(ShortestTime + Flight);
        Assert.True(game.Get<VIPBonusService>().HelicopterOnHelipad);
    }

    [Fact]
    public void GuestWhomAnotherPopupHidesIsStillToBeHeardAndLeavesInTheEnd()
    {
        using var game = StartWithGuest();
        game.Open<SettingsWindow>();
        game.Play(1);
        // Asks for the offer while the settings are open. When those close, it has to be within
        // reach through the button.
        game.Get<GuestOffer>().ShowPopUp(PopUpTrigger.View, RVParameter.Helicopter);
        game.Close(WindowLayers.Popup);
        game.Play(1);
        Assert.True(GuestsButton(game).IsOffered);
        // Nobody answers, so the time on the ground runs out and he leaves.
        game.Play(game.Get<VIPBonusService>().Config!.LandingTime);
        Assert.False(game.Get<VIPBonusService>().HelicopterOnHelipad);
    }

    /// <summary>Else the guest would wait for an answer to what nobody has heard.</summary>
    [Fact]
    public void OfferFollowsAWindowThatIsJustLeaving()
    {
        using var game = StartWithGuest();
        game.Open<SettingsWindow>();
        game.Play(1);
        game.Close(WindowLayers.Popup);
        // After a twentieth of a second the window is closed but still on its way out, and the tap
        // falls into that moment.
        game.Play(0.05);
        game.Tap(GuestsButton(game));
        game.Play(1);
        Assert.True(game.IsOpen<VIPBonusPopUp>());
    }

    /// <summary>He was watching the guest's film, and is paid for it.</summary>
    [Fact]
    public void LessonBehindTheFilmIsNoAnswer()
    {
        using var game = StartWithGuest();
        var results = new List<PopUpResult>();
        game.Get<GuestOffer>().OnPopUpClosed.Add(results.Add);
        game.Tap(Helipad(game).SceneObject.Get<BoxCollider>()!);
        game.Play(1);
        var before = game.Player.Coins;
        game.Tap(game.Host.Scene.All<VideoButton>().Single());
        // Hides the offer while its film runs. This would otherwise count as a refusal, as in the
        // test where a lesson takes the offer away.
        game.Get<IMiningWindowService>().TutorialStartHideWindows();
        game.Play(16);
        // Still no answer after sixteen seconds; it comes when the player leaves the film.
        Assert.Empty(results);
        game.Press(Key.Back, seconds: 1.5);
        Assert.Equal([PopUpResult.RV], results);
        // The smallest reward is 2 minutes of income, so 1.9 leaves a little room below it.
        Assert.True(game.Player.Coins > before + (1.9 * game.Get<SoftCurrencyIncomeModel>().IncomePerMinute));
        Assert.Empty(game.Errors);
    }

    /// <summary>Wherever the player looks, his counter shows in the end what he was given, and only once.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void CounterFollowsWhatTheGuestPays(bool isHelipadInView)
    {
        using var game = StartWithGuest();
        var spot = isHelipadInView ? Helipad(game).Position : SiteMap.Ground(Quarry.Diamond.Middle);
        CameraMovementByFingerInsideBounds.I!.ShowInMiddle(spot, 1000);
        game.Play(2);
        // So large a sum that what he had before disappears in the rounding to 7T.
        game.Get<GuestOffer>().ClaimReward(7e12);
        game.Play(0.7);
        // With the helipad in view the counter waits a little before it shows the sum; with the
        // helipad out of sight it shows it by now.
        Assert.Equal(!isHelipadInView, Shown() == "7T");
        game.Play(2);
        Assert.Equal("7T", Shown());

        string Shown() => game.Host.Scene.All<CounterBar>().Single().Coins.Number.Text;
    }

    private static VIPBonusView Helipad(GameRun game) => game.Host.Scene.First<VIPBonusView>()!;

    /// <summary>
    /// Takes the last button that is on offer, and throws if there is none, so a guest has to be
    /// waiting.
    /// </summary>
    private static DealButton GuestsButton(GameRun game) => game.Host.Scene.All<HudFrame>().Single()
        .Deals.Children.OfType<DealButton>().Last(static button => button.IsOffered);

    private GameRun StartWithGuest(string group = "")
    {
        // The very first one waits for as long as it takes.
        Write("VIPBonusService.data", """{"helicopterArrivesCount":1}""");
        // The record has to be written before this, as the service takes its count from there.
        var game = Start(group: group);
        game.Play(ShortestTime + Flight + 5);
        return game;
    }

    /// <summary>
    /// Rank 4 lets guests come without any claimed mission; at rank 3 five are needed.
    /// </summary>
    private GameRun Start(int rank = 4, string group = "")
    {
        var game = new GameRun(Folder, hasSite: true);
        // Set before the first Play, so that the game starts with this group.
        game.Get<IRemoteConfig>().SetDefault("tbpu", group);
        game.Play(8);
        game.Player.Level = rank;
        return game;
    }
}
