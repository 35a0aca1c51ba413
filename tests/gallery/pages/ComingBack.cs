using Engine;
using Engine.Scene;
using Engine.Storage;
using Player;
using Shaftwell.Returning;

namespace Gallery;

/// <summary>What greets a player who comes back.</summary>
internal static class ComingBack
{
    private const double SecondsInDay = 24 * 60 * 60;

    /// <param name="hours">How long he was away.</param>
    public static SceneObject After(double hours)
    {
        var game = OpenedWindow.Start();
        game.Get<WelcomeBonusModel>().UnusedSeconds = (float)(hours * 3600);
        game.Get<OfflineService>().BackFromOfflineUpdate.Raise();
        return new SceneObject("Return");
    }

    /// <param name="day">Which present is today's.</param>
    /// <param name="isTaken">Whether he has it already.</param>
    public static SceneObject On(int day, bool isTaken)
    {
        var host = Host.Current;
        var today = (int)(host.Clock.UtcSeconds / SecondsInDay);
        host.Preferences.SetInt("daily_bonus_view_first_show", 0);
        SavedPlayer.Write(host.DataFolder, new() { Level = 2 });
        host.Files.Write("dailybonus.data", Json.Write(new DailyBonusModel.Data
        {
            IsFirstRun = false, IsRewardCollected = isTaken, DaysInRow = day, LastDay = today,
        }));
        return OpenedWindow.Open(typeof(DailyBonusWindowView));
    }
}
