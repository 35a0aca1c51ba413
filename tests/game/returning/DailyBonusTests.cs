/*
 * Plays the daily present over several starts of the game that share the saves in Folder. Start
 * opens a run at a given day, counted from a common beginning, and Collect also takes the present
 * from the window and tells which one it was. A test therefore describes a history: each call
 * finds the records that the earlier ones left, and changing the order of the days changes the
 * result. The other tests look at the window itself, and at how it gets along with loading,
 * lessons and other windows.
 */
using GameTests.Lessons;
using Shaftwell.Core;
using Shaftwell.Production;
using Shaftwell.Progression;
using Shaftwell.Returning;
using Shaftwell.Rewards;
using Shaftwell.Startup;
using Shaftwell.Tutorial;
using Shaftwell.Ui;

namespace GameTests.Returning;

public sealed class DailyBonusTests : RestartTests
{
    /// <summary>
    /// Rank 2, because a player of rank 1 gets no present yet. Tests that need another player write
    /// over this save before their first start.
    /// </summary>
    public DailyBonusTests() => Write(new PlayerSave { Level = 2 });

    [Fact]
    public void EachDayBringsTheNextPresentAndAfterTheLastItBeginsAnew()
    {
        // Select is lazy, so the days are played one after another while the comparison goes
        // through them.
        Assert.Equal([1, 2, 3], Enumerable.Range(0, 3).Select(day => Collect(day)));

        // He stays away for a while, comes and takes nothing, and comes again the next day.
        Assert.Equal(4, Start(20).DaysInRow);
        // Day 20 offered the fourth present and he left it, so day 21 offers the fourth again.
        // What counts is the presents he took, not the days that passed; after the seventh comes
        // the first.
        Assert.Equal([4, 5, 6, 7, 1, 2], Enumerable.Range(21, 6).Select(day => Collect(day)));
    }

    [Fact]
    public void MissionsCountThePresents()
    {
        Write(new PlayerSave { Level = 8 });
        Collect(0);
        // A tenth of a day is 2.4 hours, so the present is still the one taken before. The mission
        // must have kept its count over the restart.
        using var run = Start(0.1, out _);
        var mission = run.Get<IPrestigeService>().Missions.Single(mission => mission.Kind.Type == "quest_time_1");
        Assert.Equal(1, mission.Amount);
    }

    [Fact]
    public void SameDayBringsNothingNew()
    {
        Collect(0);
        // 0.2 days are 4.8 hours, which still belong to the same day.
        using var run = Start(0.2, out var daily);
        Assert.True(daily.IsRewardCollected);
        Assert.False(run.IsOpen<DailyBonusWindowView>());
    }

    /// <summary>The first time, all presents pass by; who looks for himself sees his day at once.</summary>
    [Fact]
    public void ButtonLeadsStraightToTheDay()
    {
        // With the present already taken, the window does not open by itself and the button can be
        // tapped.
        Collect(0);
        using var run = new GameRun(Folder, hasSite: true, hasPresent: true);
        run.Play(8);
        run.Host.Preferences.SetBool("daily_bonus_view_first_show", true);
        // Half a second is all the time the window gets to arrive at his day.
        run.Tap("Daily", seconds: 0.5);
        Assert.True(run.Host.Scene.First<DailyBonusWindowView>()!.IsScrolled);
    }

    /// <summary>Otherwise he would tap the site, and the window would come under his finger.</summary>
    [Fact]
    public void PresentComesIntoSightTogetherWithTheSite()
    {
        using var run = new GameRun(Folder, hasSite: true, hasPresent: true);
        var loading = run.Host.Scene.First<LoadingScreenView>()!;
        // Stops while the loading screen is still fading, so the window must be open before that
        // has quite gone.
        run.PlayUntil(() => loading.Screen.Alpha < 0.3f);
        Assert.True(run.IsOpen<DailyBonusWindowView>());
    }

    /// <summary>He takes it by the button or by its card.</summary>
    [Theory]
    [InlineData("Collect")]
    [InlineData("Today")]
    public void WhoHasTakenHisPresentCanGoOnWhileItFlies(string words)
    {
        using var run = new GameRun(Folder, hasSite: true, hasPresent: true);
        run.Play(11);
        run.Tap(words, 1);
        // Makes sure that the reward is still on its way when the next tap comes.
        Assert.True(run.Get<RewardItemModel>().IsPresenting);
        run.Tap(run.Host.Scene.All<PrestigeMissionsView>().Single().Panel);
        run.Play(1);
        Assert.True(run.IsOpen<MissionsPopupView>());
    }

    /// <summary>He has left the window open, and took the present when a lesson had cleared that away.</summary>
    [Fact]
    public void WindowThatMadeRoomComesBackOnlyForAPresentThatStillWaits()
    {
        using var run = Start(0, out var daily);
        run.Play(5);
        run.Get<IMiningWindowService>().TutorialStartHideWindows();
        // Twelve seconds are enough for the window to return. The second time the present is taken
        // meanwhile, and even fifteen seconds must not bring it back.
        run.Play(12);
        Assert.True(run.IsOpen<DailyBonusWindowView>());
        run.Get<IMiningWindowService>().TutorialStartHideWindows();
        daily.CollectReward();
        run.Play(15);
        Assert.False(run.IsOpen<DailyBonusWindowView>());
    }

    [Fact]
    public void WhoOnlyLooksAtHisPresentsIsTaughtInTheWindowThatIsOpen()
    {
        Write(new PlayerSave { Level = 2, Soft = 5000 });
        using var run = new GameRun(Folder, hasSite: true, hasPresent: true, lessons: [ShaftwellTutorials.DailyBonus]);
        List<string> story = [];
        // Windows and lessons go into one list, so the comparison proves their order and also that
        // the window was opened just once.
        run.Get<HandleOpenWindowSignal>().Add(window => story.Add(window.GetType().Name));
        run.Get<TutorialService>().OnTutorialBeginEvent.Add(story.Add);
        run.PlayLesson(minutes: 4, lesson: ShaftwellTutorials.DailyBonus);
        run.Play(3);
        Assert.Equal([nameof(DailyBonusWindowView), ShaftwellTutorials.DailyBonus], story);
        Assert.True(run.Get<DailyBonusModel>().IsRewardCollected);
        Assert.False(run.IsOpen<DailyBonusWindowView>());
    }

    [Fact]
    public void ClockThatWasSetBackCostsNoDay()
    {
        Collect(5);
        // Day 3 lies before day 5 and brings nothing. The day after it brings the second present,
        // though it too is earlier than day 5.
        Assert.True(Start(3).IsRewardCollected);
        Assert.Equal(2, Collect(4));
    }

    [Theory]
    [InlineData("")]
    [InlineData("{\"DaysInRow\": -3, \"LastDay\": 5}")]
    public void UnreadableRecordStartsAsIfItWereMissing(string text)
    {
        Write("dailybonus.data", text);
        Assert.Equal(1, Collect(0));
        // The second present on the next day shows that a sound record has taken the place of the
        // broken one.
        Assert.Equal(2, Collect(1));
    }

    [Fact]
    public void NewPlayersHaveToWaitForTheirFirstPresent()
    {
        Write(new PlayerSave { Level = 1 });
        using var run = Start(0, out var daily);
        Assert.True(daily.IsFirstRun);
        Assert.Equal(0, run.Get<IMiningWindowService>().GetOpenWindowsCount(WindowLayers.All));
    }

    [Fact]
    public void DevelopersCanGoThroughTheDaysFromTheSecondStartOn()
    {
        // In the first start both steps stay at 1. The next start goes on from there, and its
        // seventh step leads from 7 back to 1.
        Assert.Equal([1, 1], GoOn(days: 2));
        Assert.Equal([2, 3, 4, 5, 6, 7, 1], GoOn(days: 7));

        List<int> GoOn(int days)
        {
            using var run = Start(0, out var daily);
            List<int> seen = [];

            while (seen.Count < days)
            {
                daily.SetNextDay();
                seen.Add(daily.DaysInRow);
            }

            // The next call opens the same folder and has to find the day that was reached here.
            run.Host.Quit();
            return seen;
        }
    }

    /// <summary>
    /// Day 21 means 504 hours later. The caller owns the run and has to dispose of it.
    /// </summary>
    private GameRun Start(double day, out DailyBonusModel daily)
    {
        var run = new GameRun(Folder, hoursLater: 24 * day, hasPresent: true);
        run.Start();
        daily = run.Get<DailyBonusModel>();
        return run;
    }

    /// <summary>
    /// Starts and quits without taking anything. The run is already disposed of when the model is
    /// returned, so it serves for reading what it last held.
    /// </summary>
    private DailyBonusModel Start(double day)
    {
        using var run = Start(day, out var daily);
        run.Host.Quit();
        return daily;
    }

    /// <summary>Takes the day's present out of the window that opens by itself.</summary>
    /// <returns>Which one it was.</returns>
    private int Collect(double day)
    {
        using var run = Start(day, out var daily);
        // Read before the tap, so that it names the present that was offered.
        var present = daily.DaysInRow;
        run.Play(5);
        run.Tap("Collect");
        Assert.True(daily.IsRewardCollected);
        Assert.False(run.IsOpen<DailyBonusWindowView>());
        return present;
    }
}
