using Engine;
using Shaftwell.Core;

namespace Shaftwell.Attic;

/// <summary>Would tell a cloud who starts the game, to decide with which values he plays.</summary>
public sealed class CloudConfigHandler : AnalyticExtension
{
    private const string LaunchCounter = "app_launch_counter";
    private const string BuildNumber = "137";

    /// <summary>Counts this start of the game and tells of it.</summary>
    public void RecordLaunch()
    {
        var host = Host.Current;
        var launch = host.Preferences.GetInt(LaunchCounter) + 1;
        host.Preferences.SetInt(LaunchCounter, launch);
        SessionEventManager.SetUserProperty("new_user", launch == 1 ? "true" : "false");
        SessionEventManager.SetUserProperty("IDFV", host.Device.UniqueIdentifier);
        SessionEventManager.SetUserProperty("build_number", BuildNumber);
        TrackEvent(launch == 1 ? "first_app_launch" : "app_launch", null);
    }
}
