using Engine.Canvas;
using Engine.Input;
using Shaftwell;
using Shaftwell.Core;
using Shaftwell.Hud;
using Shaftwell.Production;
using Shaftwell.Rewards;
using Shaftwell.Settings;
using Shaftwell.Shop;
using Shaftwell.Tutorial;
using Shaftwell.Ui;
using Wicker.Services;
using Timer = Shaftwell.Ui.Timer;

namespace GameTests.Shop;

/// <summary>
/// What is sold for a while, from the button on the screen to the goods. All begins four minutes before the end of one
/// offer; the next one comes three days later.
/// </summary>
public sealed class OfferTests : RestartTests
{
    private static readonly DateTime End = new(2027, 1, 4, 12, 0, 0, DateTimeKind.Utc);

    private DateTime now = End.AddMinutes(-4);

    public OfferTests() => SavePlayer(rank: 4);

    [Fact]
    public void AnOfferEndsBeforeThePlayersEyesAndTheNextOneComes()
    {
        using var game = Start();
        game.Tap("+2"); // spreads them out
        game.Tap("3d 0h");
        Assert.Equal("special_bundle", Shown(game));
        ClosePopup(game);
        game.Play(5);
        now = End.AddSeconds(-9);
        game.Play(1);
        game.Tap("00m 09s");
        Assert.Equal("legend_offer", Shown(game));

        now = End.AddSeconds(1);
        game.Play(2);
        Assert.Null(Shown(game));
        Assert.Null(game.Get<OffersService>().GetCurrentOffer());

        // Not even the special offer is left by then, only that of Christmas.
        now = End.AddDays(3).AddHours(1);
        game.Play(2);
        ClosePopup(game); // greets who has been away
        game.Tap("+1");
        game.Tap("3d 23h");
        Assert.Equal("foreman_offer", Shown(game));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void AWindowClosesWithItsOwnOfferAndNoOther()
    {
        using var game = Start();
        var offers = game.Get<OffersService>();
        game.Get<OfferWindows>().OpenOfferPopup(offers.GetSpecialOffer()!);
        game.Play(1);
        now = End.AddSeconds(1);
        game.Play(2);
        Assert.Null(offers.GetCurrentOffer());
        Assert.Equal("special_bundle", Shown(game));

        now = End.AddDays(3);
        game.Play(2);
        Assert.Null(Shown(game));
    }

    [Fact]
    public void BackKeyFoldsTheOffersBeforeItAsksForTheEnd()
    {
        using var game = Start();
        game.Play(1);
        game.Tap("3d 0h");
        game.Press(Key.Back);
        Assert.Null(game.Get<IMiningWindowService>().GetOpenWindow(WindowLayers.System));
        game.Press(Key.Back);
        Assert.IsType<ExitWindow>(game.Get<IMiningWindowService>().GetOpenWindow(WindowLayers.System));
    }

    [Fact]
    public void OfferShinesOnlyWhileItIsNew()
    {
        using var game = Start();
        game.Play(1);
        Assert.Equal(3, CountShining());
        game.Tap("+2");
        game.Tap("3d 0h");
        Assert.Equal(2, CountShining());
        ClosePopup(game);
        game.Play(60);
        Assert.Equal(0, CountShining());

        int CountShining() =>
            game.Host.Scene.All<OfferStack>().Single().Children.OfType<DealButton>().Count(static offer => offer.Shines);
    }

    [Fact]
    public void BetweenTwoOffersThePlayerPlaysAndAHastyFingerOpensOnlyOne()
    {
        using var game = Start(opensOffers: true);
        Assert.Equal("legend_offer", Shown(game));
        game.Play(600, frame: 0.5);
        ClosePopup(game);
        game.Play(240);
        Assert.Null(Shown(game));
        game.Open<SettingsWindow>();
        game.Play(120);
        Assert.Null(Shown(game));
        game.Close(WindowLayers.All);
        game.Play(PlayersHand.SecondsToLook + 4);
        Assert.Equal("special_bundle", Shown(game));
        ClosePopup(game);
        Assert.Null(Shown(game));

        game.Host.Screen.Resize(1920, 1080);
        game.Play(0.5);
        game.Tap("+2"); // spreads them out
        game.Tap("3d 0h", seconds: 0);
        game.Tap("3d 0h");
        Assert.Equal("special_bundle", Shown(game));
        ClosePopup(game);
        Assert.Null(Shown(game));
    }

    [Fact]
    public void WhatIsOverOrBoughtWhenItsTurnComesIsNotShown()
    {
        using var game = Start();
        game.Open<SettingsWindow>();
        game.Play(1);
        game.Get<OfferWindows>().OpenOffers();
        game.Get<OffersCalendarModel>().SetSpecialOfferAsPurchased();
        now = End.AddSeconds(1);
        game.Play(2);
        ClosePopup(game);
        Assert.Null(Shown(game));
    }

    [Fact]
    public void AClockThatIsSetBackTakesNothingAway()
    {
        now = End.AddYears(3);
        using var game = Start();
        now = End.AddSeconds(1);
        game.Play(2);
        now = End.AddMinutes(-4);
        game.Play(2);
        var offers = game.Get<OffersService>();
        Assert.Equal(TimeSpan.FromDays(3), offers.GetSpecialOffer()?.TimeLeft);
        game.Get<OfferWindows>().OpenOfferPopup(offers.GetCurrentOffer()!);
        game.Play(1);
        Assert.Equal("legend_offer", Shown(game));

        // It ends a second time.
        now = End.AddSeconds(1);
        game.Play(2);
        Assert.Null(Shown(game));
    }

    [Fact]
    public void WhatIsBoughtComesOnceAndIsNotOfferedAgain()
    {
        using (var game = Start())
        {
            game.Get<OfferWindows>().OpenOffers();
            game.Play(1);
            game.Tap("€4.99");
            game.Tap("Buy");
        }

        // Killed before the goods were unpacked, and again in the very frame after it.
        using (var game = Start())
        {
            Assert.Null(game.Get<OffersService>().GetCurrentOffer());
            game.Tap("Unpack", seconds: 0);
        }

        using (var game = Start())
        {
            Assert.Equal(350, game.Player.Hard);
            Assert.Equal(5, game.Get<IInventory>().Get<EpicChestInventoryItem>().Amount);
            Assert.Null(game.Get<OffersService>().GetCurrentOffer());
            Assert.NotNull(game.Get<OffersService>().GetSpecialOffer());
            now = End.AddDays(3).AddHours(1);
            game.Play(2);
            Assert.Equal("foreman_offer", game.Get<OffersService>().GetCurrentOffer()?.Bundle.Id);
            Assert.Empty(game.Errors);
        }
    }

    [Fact]
    public void TheSpecialOfferStaysUntilItIsBoughtItself()
    {
        using (var game = Start())
        {
            var offers = game.Get<OffersService>();
            game.Get<OfferWindows>().OpenOfferPopup(offers.GetSpecialOffer()!);
            game.Play(1);
            game.Tap("€1.99");
            game.Tap("Cancel");
            game.Tap("OK");
            game.Get<IAPService>().Purchase("gems_small");
            game.Play(1);
            game.Tap("Buy");
            game.Tap("Unpack");
            Assert.NotNull(offers.GetSpecialOffer());
        }

        now = now.AddDays(2).AddMinutes(1);

        using (var game = Start())
        {
            ClosePopup(game); // greets who has been away
            game.Tap("+1"); // spreads them out
            game.Tap("23h 59m");
            game.Tap("€1.99");
            game.Tap("Buy");
            Assert.Null(game.Get<OffersService>().GetSpecialOffer());
        }

        using (var game = Start())
        {
            Assert.Null(game.Get<OffersService>().GetSpecialOffer());
            game.Tap("Unpack");
            Assert.Empty(game.Errors);
        }
    }

    [Theory]
    [InlineData("All", true, true)]
    [InlineData("payer", false, true)]
    [InlineData("2", true, false)]
    [InlineData("3", false, false)]
    [InlineData("Nobody", true, true)] // no such word: it is for everybody
    public void TheCalendarSaysWhoSeesAnOffer(string target, bool seenBefore, bool seenAfter)
    {
        using var game = Start();
        var calendar = game.Get<OffersCalendarModel>();
        game.Get<OffersBundleModel>().SetConfig(
            [new() { Id = "gem_offer", BundleId = "some", Target = target }, new() { Id = "chest_offer", BundleId = "all" }]);
        game.Get<OffersModel>().SetConfig(
            [new() { Id = "first", Bundles = ["gone", "some"] }, new() { Id = "second", Bundles = ["all"] }, new() { Id = "none" }]);

        // Both run until this very moment, and only the first one counts.
        now = End;
        calendar.SetConfig(
        [
            Entry("none", "2027-01-01", "2027-02-01"),
            Entry("first", "some day", "2027-02-01"),
            Entry("first", "2027-01-04", "2027-01-04T13:00:00+01:00"),
            Entry("second", "2027-01-04T12:00:00Z", "2027-02-01"),
        ]);
        Assert.Equal(seenBefore, calendar.TrySetCurrentOffer(out _));
        Payer.PurchaseCount = 1;
        Assert.Equal(seenAfter, calendar.TrySetCurrentOffer(out var offer));
        Assert.Equal(seenAfter ? "first" : null, offer?.OfferData.Id);
        Assert.Contains("some day", Assert.Single(game.Errors));
    }

    [Fact]
    public void OffersWaitForTheThirdRank()
    {
        SavePlayer(rank: 2);
        using var game = Start();
        var offers = game.Get<OffersService>();
        Assert.Equal((null, null), (offers.GetCurrentOffer(), offers.GetSpecialOffer()));

        // Who is busy until then finds their buttons, and no window.
        game.Open<SettingsWindow>();
        game.Play(1);
        game.Get<OfferWindows>().OpenOffers();
        now = now.AddMinutes(1);
        game.Player.Level = 3;
        ClosePopup(game);
        game.Play(PlayersHand.SecondsToLook + 4);
        Assert.NotNull(offers.GetCurrentOffer());
        Assert.Equal(TimeSpan.FromDays(3), offers.GetSpecialOffer()?.TimeLeft);
        Assert.Null(Shown(game));
    }

    [Fact]
    public void WhoHasToLearnFirstIsShownTheOffersAfterwards()
    {
        using var game = Start();
        var tutorials = (TutorialService)game.Get<ITutorialService>();
        tutorials.Skipped = [];
        game.Get<OfferWindows>().Begin();
        Assert.Null(game.Get<OffersService>().GetCurrentOffer());
        tutorials.ProcessTutorialQueue();
        game.Play(1);
        Assert.Null(Shown(game));
        tutorials.SetTutorialAsDone("exchange_tutorial");
        tutorials.ProcessTutorialQueue();
        game.Play(1);
        Assert.Equal("legend_offer", Shown(game));
    }

    [Theory]
    [InlineData(29 * 3600, "1d 5h")]
    [InlineData(48 * 3600, "2d 0h")]
    [InlineData((3 * 3600) + 479, "03h 07m")]
    [InlineData(3600, "01h 00m")]
    [InlineData(3599, "59m 59s")]
    public void ClocksShowTheTwoLargestUnits(int seconds, string text)
    {
        using var game = new GameRun();
        game.Start();
        Assert.Equal(text, Timer.GetTimerString(TimeSpan.FromSeconds(seconds)));
    }

    private static OfferCalendarRaw Entry(string offer, string start, string end) =>
        new() { Offer = offer, StartDate = start, EndDate = end };

    private static void ClosePopup(GameRun game)
    {
        game.Close(WindowLayers.Popup);
        game.Play(1);
    }

    /// <summary>The product in the window that is open.</summary>
    private static string? Shown(GameRun game) =>
        (game.Host.Scene.First<SimpleOfferView>() as IBaseOptionWindow)?.Options is OfferWindowOptions options
            ? options.ShopItem.Id
            : null;

    private void SavePlayer(int rank) =>
        Write(new PlayerSave { Level = rank });

    private GameRun Start(bool opensOffers = false)
    {
        var game = new GameRun(Folder, utcNow: () => now);
        game.Get<IRemoteConfig>().SetDefault("offer_auto_showing", opensOffers ? "true" : "false");
        game.Host.Screen.Resize(1080, 1920);
        game.Host.Scene.Add(new CanvasLayer { Order = HudFrame.Order, Content = { new HudButtons() } });
        game.Play(8);
        return game;
    }
}
