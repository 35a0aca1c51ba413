using Shaftwell.Core;
using Wicker.Services;

namespace Shaftwell.Attic;

/// <summary>
/// Lets newer values of a cloud stand above the defaults. To use it, bind it in place of its base class and call
/// <see cref="Fetch"/>.
/// </summary>
public sealed class FetchingRemoteConfig(IDefaultConfigManager defaultConfigManager)
    : SDKBundleRemoteConfig(defaultConfigManager)
{
    private RemoteConfigManager? provider;
    private Action<bool>? callback;
    private bool useLocal = true;

    /// <summary>Whether the cloud has answered.</summary>
    public bool Fetched { get; private set; }

    /// <param name="provider">Knows what the cloud says, and calls <see cref="FetchComplete"/> when there is something.</param>
    /// <param name="callback">Hears that it is there.</param>
    public void Fetch(RemoteConfigManager provider, Action<bool>? callback = null) =>
        (this.provider, this.callback) = (provider, callback);

    public void FetchComplete()
    {
        provider!.ActivateConfig();
        Resolve();
        Fetched = true;
        callback?.Invoke(true);
    }

    protected override string? FindOutside(string key) => useLocal ? null : provider?.GetConfigElement(key);

    /// <summary>Values that were made for an older version of the game would do harm in this one.</summary>
    private void Resolve()
    {
        var game = Version.Parse(AppVersion.Version);
        useLocal = Array.Exists(provider!.FindVersions(), text =>
            Version.TryParse(text.Count('.') > 1 ? text : text + ".0", out var made) && made < game);
    }
}
