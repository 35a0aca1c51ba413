using Engine.Storage;
using Shaftwell.Ui;

namespace Shaftwell.Services;

/// <summary>Which reminders of a full safe came today: more than a few would only annoy.</summary>
public sealed class WelcomBackPushLogs(List<WelcomBackPushLogs.WelcomBackPushLog> logs)
{
    /// <summary>By this title they are known, so no other reminder may have the same.</summary>
    public const string TitleKey = "welcome_bonus_title";

    private const string PreferenceKey = "WBPL";

    public static string Title => Localization.GetTranslation(PushConfigs.Texts + TitleKey);

    /// <summary>Days of another year count, too, until the next one comes.</summary>
    public int ShownToday => logs.Count(IsOfToday);

    public static WelcomBackPushLogs Load()
    {
        var preferences = Host.Current.Preferences;
        Journal.Info($"WBN Has Key: {preferences.Has(PreferenceKey)}");
        return preferences.Has(PreferenceKey) ? FromJSON(preferences.GetString(PreferenceKey)) : new WelcomBackPushLogs([]);
    }

    public void Save(WelcomBackPushLog log)
    {
        logs.Add(log);
        logs.RemoveAll(static log => !IsOfToday(log));
        var text = Json.Write(logs);
        Journal.Info($"[WBN] {nameof(WelcomBackPushLogs)} : SAVE DATA : \"{text}\"");
        Host.Current.Preferences.SetString(PreferenceKey, text);
    }

    private static WelcomBackPushLogs FromJSON(string text)
    {
        try
        {
            return new WelcomBackPushLogs([.. (Json.Read<List<WelcomBackPushLog?>>(text) ?? []).OfType<WelcomBackPushLog>()]);
        }
        catch (System.Text.Json.JsonException)
        {
            return new WelcomBackPushLogs([]);
        }
    }

    private static bool IsOfToday(WelcomBackPushLog log) => log.AtDate.DayOfYear == Host.Current.Clock.LocalNow.DayOfYear;

    public sealed record WelcomBackPushLog(string Name, DateTimeOffset AtDate);
}
