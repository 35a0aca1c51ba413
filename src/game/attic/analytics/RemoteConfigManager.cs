using Shaftwell.Services;

namespace Shaftwell.Attic;

/// <summary>Would bring the values that the cloud has chosen for the player. Without a cloud there are none.</summary>
public class RemoteConfigManager
{
    public void SetDefaultConfig(IReadOnlyDictionary<string, object> defaults) => SDKBundleLogs.NotAvailable(this);

    /// <returns>Whether there are new values.</returns>
    public virtual bool ActivateConfig() => false;

    public virtual string? GetConfigElement(string key) => null;
}
