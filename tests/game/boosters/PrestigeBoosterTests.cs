using Shaftwell.Boosters;
using Shaftwell.Production;
using Shaftwell.Progression;

namespace GameTests.Boosters;

public sealed class PrestigeBoosterTests
{
    [Fact]
    public void PlayerLooksAtWhatHisRankHasBrought()
    {
        using var game = new GameRun(hasSite: true);
        game.Play(9);
        var income = game.Get<SoftCurrencyIncomeModel>();
        var before = income.IncomePerMinute;
        game.Player.Level = 7;
        game.Play(1);
        Assert.Equal(before * 1.5 * 1.5 * 1.25 * 1.08 * 1.08 * 1.07, income.IncomePerMinute, 0.01);
        game.PlayUntilThereIs("Boosters");
        game.Tap("Boosters");
        var buttons = game.Texts().ToList();
        Assert.Contains("8/31", buttons);
        Assert.Equal(23, buttons.Count(text => text == "???"));

        // What he has and what comes next say what they are worth, and all others when they come.
        Assert.Equal(2, buttons.Count(text => text == "+50%"));
        Assert.Contains("+100%", buttons);
        Assert.Contains("Rank 30", buttons);
        Assert.DoesNotContain("Rank 8", buttons);
        game.Tap("???");
        Assert.False(game.IsOpen<PrestigeBoosterPopUp>());
        game.Tap("Night shift");
        Assert.Contains("25%", game.Texts());
        game.Host.Scene.First<PrestigeBoosterPopUp>()!.Hide();
        game.Play(1);
        game.Tap("Missions");
        Assert.Equal((false, true), (game.IsOpen<PrestigeBoosterWindow>(), game.IsOpen<MissionsPopupView>()));
        Assert.Empty(game.Errors);
    }
}
