using Engine;

namespace Shaftwell.Ui;

/// <summary>Whether the player lets the game write reports about itself.</summary>
public sealed class UserReportModel
{
    private const string IsOnKey = "UserReports";

    public bool IsOn
    {
        get => Host.Current.Preferences.GetInt(IsOnKey, 1) == 1;
        set => Host.Current.Preferences.SetInt(IsOnKey, value ? 1 : 0);
    }
}
