namespace Shaftwell.Core;

/// <summary>How often the game was started, as far as anybody has counted that.</summary>
public static class Launches
{
    private const string SaveKey = "app_launch_counter";

    public static bool AreCounted => Host.Current.Preferences.Has(SaveKey);

    public static int Count
    {
        get => Host.Current.Preferences.GetInt(SaveKey);
        set => Host.Current.Preferences.SetInt(SaveKey, value);
    }
}
