using System.Globalization;
using Engine.Canvas;
using Engine.Scene;
using Shaftwell;
using Shaftwell.Core;
using Shaftwell.Hud;
using Shaftwell.Production;
using Shaftwell.Rewards;
using Shaftwell.Scene;
using Shaftwell.Shop;
using Shaftwell.Ui;
using Shaftwell.Upgrades;

namespace GameTests.Shop;

/// <summary>The Christmas look, from the button on the screen to the site that wears it.</summary>
public sealed class ChristmasTests : RestartTests
{
    /// <summary>A Tuesday: nothing else is offered but what each player gets once.</summary>
    private static readonly DateTime Day = new(2026, 12, 22, 18, 30, 0, DateTimeKind.Utc);

    private static readonly DateTime End = new(2027, 1, 8, 0, 0, 0, DateTimeKind.Utc);

    private DateTime now = Day;

    public ChristmasTests() => SavePlayer(rank: 4);

    [Fact]
    public void ChristmasLookIsPaidOnceAndWornAfterAKillAndARestart()
    {
        using (var game = Start())
        {
            game.Tap("+1"); // spreads the offers out
            game.Tap("16d 5h");
            game.Tap("€6.99");
            game.Tap("Buy");
        }

        // Killed before the goods were unpacked, and again in the very frame after it.
        using (var game = Start())
        {
            Assert.False(game.Get<ISkinPackService>().IsPurchased(SkinPackName.Christmas));
            game.Tap("Unpack", seconds: 0);
        }

        using (var game = Start(hasSite: true))
        {
            Assert.Single(game.Host.Scene.All<ChristmasDecor>());
            Assert.Equal(100, game.Player.PrestigeCurrency);
            Assert.Equal(3, game.Get<IInventory>().Get<LargeFastForwardInventoryItem>().Amount);
            Assert.Equal(1, Payer.PurchaseCount);
            Assert.DoesNotContain("16d 5h", game.Texts());
            OpenShop(game);
            Assert.DoesNotContain("Christmas mine", game.Texts());
            Assert.Empty(game.Errors);
        }
    }

    [Fact]
    public void ChristmasLookCostsMoreAgainBeforeThePlayersEyesAndIsStillSold()
    {
        now = End.AddSeconds(-59);
        using var game = Start();
        game.Host.Screen.Resize(1280, 720); // all of the shop is seen
        OpenShop(game);
        Assert.Superset(new HashSet<string> { "-30%", "€9.99", "€6.99", "0h 0m" }, game.Texts().ToHashSet());
        game.Tap("€6.99");
        Assert.Superset(new HashSet<string> { "-30%", "€9.99", "€6.99", "0d 0h 0m", "Tokens ×\u00A0100" }, game.Texts().ToHashSet());

        now = End.AddSeconds(1);
        game.Play(2);
        Assert.Empty(game.Texts().Intersect(["-30%", "€6.99", "0d 0h 0m", "00m 00s"]));
        game.Tap("€9.99");
        game.Tap("Buy");
        game.Tap("Unpack");
        Assert.True(game.IsOpen<ChestRewardCollectionWindowView>());
        Assert.True(game.Get<ISkinPackService>().IsPurchased(SkinPackName.Christmas));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void WhoCameToTheShopFromABuildingSeesTheOfferThatHeTaps()
    {
        using var game = Start();
        game.Host.Screen.Resize(1280, 720);
        game.Get<TiersModel>().CurrentUpgradeGroup = UpgradeGroups.GoldRefinery;
        game.Open<TierWindowView>();
        game.Play(1);
        var door = new ShowShopWindowButton("shop_icon");
        game.Host.Scene.Add(new SceneObject { door });
        game.Play(0.1);
        door.ShopOpenHandler();
        game.Play(1.5);
        game.Tap("€6.99");
        Assert.True(game.IsOpen<SkinPackOfferPopupView>());
        game.Close(WindowLayers.Window);
        game.Play(1);
        Assert.True(game.IsOpen<ShopView>());
        game.Close(WindowLayers.Window);
        game.Play(1);
        Assert.True(game.IsOpen<TierWindowView>());
    }

    [Fact]
    public void ChristmasLookIsSoldFromTheFourthRankOn()
    {
        SavePlayer(rank: 3);
        using var game = Start();
        Assert.DoesNotContain("16d 5h", game.Texts());
        OpenShop(game);
        Assert.DoesNotContain("Christmas mine", game.Texts());
        game.Close(WindowLayers.All);
        game.Player.Level = 4;
        game.Play(2);
        Assert.Contains("16d 5h", game.Texts());
    }

    /// <summary>Three times, of which the one in the middle is for those who have paid.</summary>
    [Theory]
    [InlineData("2026-12-01", false, null)]
    [InlineData("2026-12-05", false, 5)]
    [InlineData("2026-12-09T18:00", false, 0)]
    [InlineData("2026-12-12", false, null)]
    [InlineData("2026-12-12", true, 3)]
    [InlineData("2026-12-22", true, null)]
    [InlineData("2026-12-22", false, 8)]
    public void CalendarSaysForWhomTheChristmasLookIsCheaper(string date, bool hasPaid, int? daysLeft)
    {
        using var game = new GameRun(Folder, utcNow: () => now);
        var (calendar, timer) = (game.Get<SkinPackOfferCalendar>(), game.Get<TimerService>());
        calendar.Data = new SkinPackOfferData
        {
            Offers =
            [
                new(new DateTime(2026, 12, 20), new DateTime(2026, 12, 30), IsPayer: false),
                new(new DateTime(2026, 12, 11), new DateTime(2026, 12, 15), IsPayer: true),
                new(new DateTime(2026, 12, 2), new DateTime(2026, 12, 10), IsPayer: false),
            ],
        };
        now = DateTime.SpecifyKind(DateTime.Parse(date, CultureInfo.InvariantCulture), DateTimeKind.Utc);
        Payer.PurchaseCount = hasPaid ? 1 : 0;

        // What has been chosen holds, even if the player pays now.
        calendar.SetDates();
        Payer.PurchaseCount++;
        timer.StartTimer();
        Assert.Equal(daysLeft, timer.IsActive ? (int)timer.CurrentTime.TotalDays : null);
    }

    private static void OpenShop(GameRun game)
    {
        game.Open<ShopView>(options: new ShopViewOptions { Path = "shop_icon" });
        game.Play(1);
    }

    private void SavePlayer(int rank) =>
        Write(new PlayerSave { Level = rank });

    private GameRun Start(bool hasSite = false)
    {
        var game = new GameRun(Folder, hasSite: hasSite, utcNow: () => now);
        game.Host.Screen.Resize(1080, 1920);

        if (!hasSite)
        {
            game.Host.Scene.Add(new CanvasLayer { Order = HudFrame.Order, Content = { new HudButtons() } });
        }

        game.Play(8);
        return game;
    }
}
