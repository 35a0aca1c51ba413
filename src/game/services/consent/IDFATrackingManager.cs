using Engine.Storage;

namespace Shaftwell.Services;

/// <summary>
/// Where a system asks by itself whether advertisers may recognise the device, this waits for the answer and keeps it.
/// </summary>
public sealed class IDFATrackingManager
{
    private const string OpenedKey = "FIRST_IDFA_POPUP_DISPLAY";
    private const string ClosedKey = "IDFA_POPUP_CLOSED";
    private const string StatusKey = "AUTH_STATUS";

    /// <summary>Raised with the device's name for advertisers.</summary>
    public Event<string> Finished { get; } = new();

    /// <summary>The last answer.</summary>
    public AuthorizationStatus AuthorizationStatusState { get; private set; }

    private static Preferences Preferences => Host.Current.Preferences;

    /// <summary>No desktop has a name for advertisers.</summary>
    public string GetIDFA() => "no-idfa";

    /// <summary>No desktop system asks, so the answer is there at once.</summary>
    public void EnableIDFA(bool enable)
    {
        Journal.Info($"[IDFA MANAGER] EnableIDFA = {enable}");
        AuthorizationReceived(AuthorizationStatus.NOT_ENABLED);
    }

    /// <summary>For systems that ask once for ever: notes that they do, and afterwards gives the kept answer.</summary>
    public void HandleIOS14()
    {
        if (!Preferences.GetBool(OpenedKey))
        {
            Preferences.SetBool(OpenedKey, true);
        }
        else if (Preferences.GetBool(ClosedKey))
        {
            AuthorizationReceived(
                Enum.TryParse<AuthorizationStatus>(Preferences.GetString(StatusKey), ignoreCase: true, out var status)
                    ? status
                    : AuthorizationStatus.NOT_DETERMINED);
        }
    }

    /// <summary>The first answer after the system has begun to ask is the one that is kept.</summary>
    public void AuthorizationReceived(AuthorizationStatus status)
    {
        Journal.Info($"[SDKBundle] AuthorizationReceived {status}");
        AuthorizationStatusState = status;

        if (Preferences.GetBool(OpenedKey) && !Preferences.GetBool(ClosedKey))
        {
            Preferences.SetBool(ClosedKey, true);
            Preferences.SetString(StatusKey, status.ToString());
        }

        Finished.Raise(GetIDFA());
    }
}
