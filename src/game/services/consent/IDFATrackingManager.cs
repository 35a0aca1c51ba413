using Engine.Events;

namespace Shaftwell.Services;

/// <summary>Where a system asks by itself whether advertisers may recognise the device, this waits for the answer.</summary>
public sealed class IDFATrackingManager
{
    private const string NoIdentifier = "no-idfa";

    /// <summary>Raised with the device's name for advertisers.</summary>
    public Event<string> Finished { get; } = new();

    /// <summary>No desktop system asks, so the answer is there at once.</summary>
    public void EnableIDFA() => Finished.Raise(NoIdentifier);
}
