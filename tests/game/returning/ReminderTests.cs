using System.Globalization;
using Engine.Device;
using Shaftwell.Returning;
using Shaftwell.Services;
using Shaftwell.Ui;

namespace GameTests.Returning;

/// <summary>What the desktop tells the player while the game is minimised.</summary>
public sealed class ReminderTests : RestartTests
{
    private readonly List<string> shown = [];
    private DateTime now;

    [Theory]
    [InlineData("20:59", "04 22:59")]
    [InlineData("21:00", "05 07:00")]
    [InlineData("23:30", "05 07:00")]
    [InlineData("00:30", "04 02:30")]
    public void TheSafeIsFullAfterTwoHoursOrInTheMorning(string leaving, string due)
    {
        using var game = Start(leaving);
        game.Host.PutAside();
        Assert.Equal([$"The safe is full, {due}"], Pending(game));
        game.Host.TakeUp();
        Assert.Empty(Pending(game));
    }

    [Fact]
    public void AFreeChestIsRememberedForADay()
    {
        using var game = Start("10:00");
        game.Player.Level = 1;
        game.Host.Preferences.SetInt("FreeChestNotification", 2);
        game.Host.PutAside();
        Assert.Equal(["04 11:00", "04 17:00", "04 23:00", "05 05:00", "05 11:00"], Pending(game).Select(text => text[^8..]));
    }

    [Fact]
    public void OneOfAKindIsEnoughAfterTheComputerHasSlept()
    {
        using var game = Start("22:00");
        game.Player.Level = 3;
        game.Host.Preferences.SetInt("FreeChestNotification", 2);
        game.Host.PutAside();
        now = now.AddHours(20);
        game.Host.ShowDueNotices();
        Assert.Equal(["The safe is full", "Free chest"], shown);
    }

    /// <summary>What the crew has earned the greeting tells, and any other reminder follows it.</summary>
    [Theory]
    [InlineData(2.5, false)]
    [InlineData(7.5, true)]
    public void WhereTheDesktopShowsNoneTheGameTellsOfTheChest(double hours, bool isTold)
    {
        using var game = Start("08:00", new NotedNotices { IsThere = false });
        game.Host.Preferences.SetInt("FreeChestNotification", 2);
        game.Host.PutAside();
        now = now.AddHours(hours);
        game.Host.ShowDueNotices();
        game.Host.TakeUp();
        game.Play(2);
        Assert.Equal((true, false), (game.IsOpen<WelcomeBonusPopupView>(), game.IsOpen<AlertView>()));
        game.Tap("Just collect");
        Assert.Equal(isTold, game.IsOpen<AlertView>());
    }

    [Fact]
    public void ThreeADayAreEnough()
    {
        using var game = Start("08:00");

        for (var left = 3; left >= 0; left--)
        {
            game.Host.PutAside();
            game.Host.ShowDueNotices();
            Assert.Equal(left > 0 ? 1 : 0, Pending(game).Count());
            now = now.AddHours(2.1);
            game.Host.ShowDueNotices();
            game.Host.TakeUp();
        }

        Assert.Equal(3, shown.Count);
    }

    [Fact]
    public void WhoComesBackAfterAKillIsNotRemindedOfWhatIsOver()
    {
        using (var killed = Start("08:00"))
        {
            killed.Host.PutAside();
            Assert.Single(Pending(killed));
        }

        now = now.AddMinutes(10);
        using var game = Start(null);
        Assert.Empty(Pending(game));
        game.Host.PutAside();
        Assert.Equal(["The safe is full, 04 10:10"], Pending(game));
    }

    [Fact]
    public void HalfANoticeInTheFileStopsNoOther()
    {
        Write("notices.json", "{\"Notices\":{\"1\":{}}}");
        using var game = Start("08:00");
        game.Host.PutAside();
        Assert.Equal(["The safe is full, 04 10:00"], Pending(game));
    }

    private static IEnumerable<string> Pending(GameRun game) => game.Host.Notices.Pending.Values.Select(Describe);

    private static string Describe(Notice notice) => $"{notice.Title}, {notice.At:dd HH:mm}";

    /// <summary>A player who knows the game a little, and has agreed to be reminded.</summary>
    private GameRun Start(string? time, INoticeDesk? desk = null)
    {
        now = time == null ? now : new DateTime(2027, 1, 4) + TimeSpan.Parse(time, CultureInfo.InvariantCulture);
        var game = new GameRun(Folder, utcNow: () => now, noticeDesk: desk);
        game.Start();
        game.Player.Level = 2;
        game.Get<PushNotificationService>().RequestAuthorization();
        game.Play(0.1);
        game.Host.Notices.Received += notice => shown.Add(notice.Title);
        return game;
    }
}
