namespace Shaftwell.Services;

/// <summary>Would tell a social network who plays. There is none for a desktop.</summary>
public sealed class SocialAnalyticsManager
{
    /// <summary>The player has allowed it: reports that the game was opened.</summary>
    public void CheckActivation() => SDKBundleLogs.NotAvailable(this);

    /// <summary>Where the law of California holds, what is known of the player must not be sold.</summary>
    public void CCPAValidated(bool lawIsCcpa)
    {
        if (lawIsCcpa)
        {
            SDKBundleLogs.Log("The law of California holds for the player.");
        }
    }

    public void TrackAdvertiser(bool enable) => SDKBundleLogs.NotAvailable(this);

    public void TrackEvent(string name, IReadOnlyDictionary<string, object>? parameters) => SDKBundleLogs.NotAvailable(this);

    public void TrackIAP(decimal amount, string currency, string packageName) => SDKBundleLogs.NotAvailable(this);
}
