using System.Numerics;
using Contexts.Injection;
using Engine.Canvas;
using Engine.Device;
using Engine.Input;
using Shaftwell.Core;
using Shaftwell.Progression;
using Shaftwell.Rewards;
using Shaftwell.Services;
using Shaftwell.Settings;
using Shaftwell.Shop;
using Shaftwell.Tutorial;
using Shaftwell.Ui;
using Wicker.Services;

namespace GameTests.Settings;

/// <summary>Being asked for stars, in a game without an island.</summary>
public sealed class RatingTests : RestartTests
{
    [Fact]
    public void PlayIsCountedOverRestartsAndEachQuestionTakesLonger()
    {
        using (var game = Start())
        {
            Play(game, minutes: 30);
            Assert.False(IsAskedAfterChest(game));
            game.Host.Quit();
        }

        using (var game = Start())
        {
            Play(game, minutes: 14);
            Assert.False(IsAskedAfterChest(game));
            Play(game, minutes: 1);
            Assert.True(IsAskedAfterChest(game));
            game.Tap("Later");
            Play(game, minutes: 119);
            Assert.False(IsAskedAfterChest(game));
            Play(game, minutes: 1);
            Assert.True(IsAskedAfterChest(game));

            // The game is closed in front of the question.
            game.Host.Quit();
        }

        using (var game = Start())
        {
            Play(game, minutes: 239);
            Assert.False(IsAskedAfterChest(game));
            Play(game, minutes: 1);
            Assert.True(IsAskedAfterChest(game));
        }
    }

    [Theory]
    [InlineData(5, "https://store.example/shaftwell", "https://store.example/shaftwell")]
    [InlineData(4, "", null)]
    [InlineData(3, "https://store.example/shaftwell", "mailto:")]
    public void ManyStarsLeadToTheStoreAndFewToAMailAndNobodyIsAskedAgain(int stars, string page, string? opened)
    {
        WaitIsOver();

        using (var game = Start())
        {
            ((GeneralConfig)game.Get<IGeneralConfig>()).StorePageURI = page.Replace("shaftwell", "{0}");
            Play(game, minutes: 2);
            Assert.True(IsAskedAfterChest(game));
            game.Tap("Send", 0.1);
            Assert.Equal(5, Stars(game).Count(static star => !star.IsGrey));
            game.Tap(Stars(game)[0]);
            game.Tap(Stars(game)[stars - 1]);
            Assert.Equal(stars, Stars(game).Count(static star => !star.IsGrey));
            game.Tap("Send");
            var links = ((NotedLinks)game.Host.Links).Opened;
            Assert.Equal(opened == null, links.Count == 0);
            Assert.All(links, link => Assert.StartsWith(opened!, link));
            Assert.Equal(opened == null, game.IsOpen<AlertView>());
            Assert.Single(game.Lines, line => line.Text.EndsWith($"user_action: Rate, session_number: 0, vote: {stars}"));
            Assert.Empty(game.Errors);
        }

        using var next = Start();
        Play(next, minutes: 130);
        Assert.False(IsAskedAfterChest(next));
    }

    [Fact]
    public void WhereNobodyReadsMailsNoneIsPromised()
    {
        WaitIsOver();
        using var game = Start();
        game.Get<MailSupportModel>().Mail = "";
        Play(game, minutes: 2);
        Assert.True(IsAskedAfterChest(game));
        Assert.DoesNotContain(game.Texts(), text => text.Contains("We read"));
        game.Tap(Stars(game)[1]);
        game.Tap("OK");
        Assert.Empty(((NotedLinks)game.Host.Links).Opened);
        Assert.True(game.IsOpen<AlertView>());
        game.Play(5);
        game.Open<SettingsWindow>();
        game.Play(1);
        Assert.DoesNotContain("Contact us", game.Texts());
    }

    /// <summary>Something begins just after the chest, before the question. In a window the player may take his time.</summary>
    [Theory]
    [InlineData("lesson", 10)]
    [InlineData("film", 10)]
    [InlineData("reward", 10)]
    [InlineData("purchase", 240)]
    [InlineData("popup", 240)]
    [InlineData("window", 240)]
    [InlineData("finger", 10)]
    public void QuestionWaitsUntilThePlayerIsFree(string what, double seconds)
    {
        WaitIsOver();
        using var game = Start();
        Play(game, minutes: 2);
        ClaimChest(game);
        game.Play(0.5);
        var end = Begin(game, what);
        game.Play(seconds, 0.25);
        Assert.False(IsAsked(game));
        end();
        Play(game, minutes: 2);
        Assert.True(IsAsked(game));
    }

    [Fact]
    public void WhoeverLooksAwayHasClosedIt()
    {
        WaitIsOver();
        using var game = Start();
        Play(game, minutes: 2);
        Assert.True(IsAskedAfterChest(game));
        game.Press(Key.Back);
        Assert.False(IsAsked(game));
        Assert.Single(game.Lines, line => line.Text.Contains("trigger: ClaimChest, user_action: Close"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhoeverWasAskedBeforeAndWhoeverShallNotBeIsLeftAlone(bool wasAsked)
    {
        WaitIsOver();
        using var game = new GameRun(Folder);

        if (wasAsked)
        {
            game.Host.Preferences.SetInt("RateUsManager_isDone", 0);
        }
        else
        {
            game.Get<IRemoteConfig>().SetDefault("rating_enabled", "false");
        }

        Play(game, minutes: 3);
        Assert.False(IsAskedAfterChest(game));
        Assert.Equal(wasAsked, game.Get<RateUsService>().GetSaves().IsDone);
    }

    private static void Play(GameRun game, int minutes) => game.Play(60 * minutes, 0.25);

    private static Action Begin(GameRun game, string what)
    {
        switch (what)
        {
            case "lesson":
                game.Get<TutorialService>().StartTutorial(new Tutorial("lesson") { Steps = { Step(game) } });
                return game.Get<TutorialService>().OnStepDone;
            case "film":
                game.Get<SDKBundleService>().ShowAd("film", static _ => { });
                return () => game.Host.Input.Press(Key.Back);
            case "reward":
                game.Get<ChestRewardCollectionModel>().IsRewardingNow = true;
                return () => game.Get<ChestRewardCollectionModel>().IsRewardingNow = false;
            case "purchase":
                game.Get<IAPService>().Purchase("gems_small");
                return () =>
                {
                    game.Tap("Cancel");
                    game.Tap("OK");
                };
            case "window":
                game.Open<StaffCollectionView>();
                return () => game.Close(WindowLayers.Window);
            case "finger":
                game.Host.Input.TouchDown(0, new Vector2(5));
                return () => game.Host.Input.TouchUp(0);
            default:
                game.Open<SettingsWindow>();
                return () => game.Close(WindowLayers.Popup);
        }
    }

    private static TutorialStep Step(GameRun game)
    {
        var step = new TutorialStep();
        game.Get<Injector>().Inject(step);
        return step;
    }

    private static void ClaimChest(GameRun game)
    {
        game.Tap(new Vector2(5));
        game.Get<ChestSignal>().Dispatch(ChestResponse.ChestClaimedAny);
    }

    private static bool IsAskedAfterChest(GameRun game)
    {
        ClaimChest(game);
        game.Play(PlayersHand.SecondsToLook + 2);
        return IsAsked(game);
    }

    private static bool IsAsked(GameRun game) => game.IsOpen<RateUsPopupView>();

    private static List<Image> Stars(GameRun game) =>
    [
        .. game.Host.Scene.All<Image>().Where(static image => image.IsActive && image.Sprite == Icons.Star),
    ];

    /// <summary>The player had played long enough when he left; only the first minutes after the start remain.</summary>
    private void WaitIsOver() => Write(
        "RateUsService.data",
        """{"IsDone":false,"ShowCounter":0,"SecondsLeftInGameCondition":0,"TimerState":2}""");

    private GameRun Start()
    {
        var game = new GameRun(Folder);
        game.Play(7);
        game.Get<MailSupportModel>().Mail = "help@shaftwell.org";
        return game;
    }
}
