namespace Shaftwell.Ui;

/// <summary>Whether the player lets the game write reports about itself.</summary>
public sealed class UserReportModel
{
    private const string IsOnKey = "UserReports";

    public bool IsOn
    {
        get => Host.Current.Preferences.GetBool(IsOnKey, otherwise: true);
        set => Host.Current.Preferences.SetBool(IsOnKey, value);
    }
}
