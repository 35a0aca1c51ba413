/*
 * Runs a game with the times of the reminder set to known values and records where its finger
 * points. The constructor hooks both signals of the service, so the field finger holds the latest
 * target, or null while no finger shows. FillRank makes the player ready for the next rank, and
 * AssertFingerAfter then moves the clock and checks that the finger changes when it is due, not
 * sooner.
 */
using Gallery;
using Shaftwell.Progression;
using Shaftwell.Settings;
using Shaftwell.Ui;

namespace GameTests.Progression;

/// <summary>A new player could set off for the next rank and does not.</summary>
public sealed class RankUpReminderTests : IDisposable
{
    private const double Idle = 10;
    private const double Shown = 2;

    private readonly GameRun game = new();
    private string? finger;

    public RankUpReminderTests()
    {
        game.Play(8);
        // The waiting times are set before any bar is filled, so the tests can count in Idle and
        // Shown.
        var config = game.Get<RankUpReminderConfigModel>();
        (config.IdleTime, config.AnimationTime, config.RepeatTime) = ((float)Idle, (float)Shown, (float)Idle);
        var reminder = game.Get<RankUpReminderService>();
        reminder.ShowFingerAction.Add(_ => finger = null);
        reminder.PositionFingerAboveElementAction.Add(target => finger = target);
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void FingerComesAgainAndAgainAndWaitsForWindowsToClose()
    {
        FillRank(3);
        AssertFingerAfter(Idle, RankUpReminderService.PrestigeBtn);
        Open<SettingsWindow>();
        game.Play(2 * Idle);
        Assert.Null(finger);
        Close();
        Assert.Equal(RankUpReminderService.PrestigeBtn, finger);
        // Half of Shown is 1 second, so nothing is played before the first check, and the finger
        // must go within the next 2.
        AssertFingerAfter(Shown / 2, null);
        AssertFingerAfter(Idle - (Shown / 2), RankUpReminderService.PrestigeBtn);

        // Whoever opens the popup needs help only if he then does not go on.
        Open<RankUpPopupView>();
        Assert.Null(finger);
        AssertFingerAfter(Idle, RankUpReminderService.GetPrestigeBtn);
        Close();
        Assert.Null(finger);
        AssertFingerAfter(Idle, RankUpReminderService.PrestigeBtn);
    }

    [Fact]
    public void PlayersWhoHaveComeFarAreLeftAlone()
    {
        // The bar is full for 35 seconds in all, at rank 5 and then at 6, which is more than three
        // times Idle.
        FillRank(5);
        game.Play(Idle / 2);
        FillRank(6);
        game.Play(3 * Idle);
        Assert.Null(finger);
    }

    private void FillRank(int rank)
    {
        var player = game.Player;
        player.Level = rank;
        player.SetProgress(1);
    }

    /// <summary>The finger changes to this then, and not before.</summary>
    private void AssertFingerAfter(double seconds, string? expected)
    {
        // For 10 seconds the finger must be unchanged after 9 and have changed by 11.
        const double tolerance = 1;
        var before = finger;
        game.Play(seconds - tolerance);
        Assert.Equal(before, finger);
        game.Play(2 * tolerance);
        Assert.Equal(expected, finger);
    }

    private void Open<TWindow>()
        where TWindow : BaseWindow
    {
        game.Get<OpenWindowSignal>().Dispatch(WindowExamples.For(typeof(TWindow)));
        game.Play(0.1);
    }

    private void Close()
    {
        game.Play(1);
        game.Close(WindowLayers.Popup);
        game.Play(0.5);
    }
}
