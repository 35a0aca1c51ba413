using Shaftwell.Services;

namespace Shaftwell.Attic;

/// <summary>Would tell which advertisement has brought the player. Nobody knows that of a desktop.</summary>
public sealed class AttributionManager
{
    public void StartSDK() => SDKBundleLogs.NotAvailable(this);

    public void TrackEvent(string name, IReadOnlyDictionary<string, string> parameters) => SDKBundleLogs.NotAvailable(this);

    public void TrackPurchase(string productId, string currency, int quantity, decimal price) =>
        SDKBundleLogs.NotAvailable(this);
}
