using Shaftwell.Core;

namespace Shaftwell.Attic;

/// <summary>Would tell a cloud who starts the game, to decide with which values he plays.</summary>
public sealed class CloudConfigHandler : AnalyticExtension
{
    private const string BuildNumber = "137";

    /// <summary>Counts this start of the game and tells of it.</summary>
    public void RecordLaunch()
    {
        var launch = ++Launches.Count;
        SessionEventManager.SetUserProperty("new_user", launch == 1 ? "true" : "false");
        SessionEventManager.SetUserProperty("IDFV", Host.Current.Device.UniqueIdentifier);
        SessionEventManager.SetUserProperty("build_number", BuildNumber);
        TrackEvent(launch == 1 ? "first_app_launch" : "app_launch", null);
    }
}
