using Engine.Storage;
using Shaftwell.Returning;

namespace Player;

/// <summary>Lets a game begin with a player who has had the present of the day, so that nobody offers it to him.</summary>
public static class TakenPresent
{
    /// <param name="dataFolder">Where the game will look, before it begins.</param>
    /// <param name="now">When it begins.</param>
    public static void Write(string dataFolder, DateTime now)
    {
        var record = Path.Combine(dataFolder, "dailybonus.data");

        if (Directory.Exists(dataFolder) && !File.Exists(record))
        {
            var today = (int)(now - DateTime.UnixEpoch).TotalDays;
            File.WriteAllText(record, Json.Write(new DailyBonusModel.Data { IsRewardCollected = true, LastDay = today }));
        }
    }
}
