using Wicker.Services;

namespace Shaftwell.Attic;

/// <summary>Answers from the game's own documents, as there is no service outside that would know more.</summary>
/// <param name="source">Where the game's values are.</param>
public sealed class CoreRemoteConfig(IRemoteConfig source) : RemoteConfig
{
    private static readonly Type[] Types =
        [typeof(string), typeof(int), typeof(long), typeof(float), typeof(double), typeof(bool)];

    private bool isInitialized;

    public override bool IsInit() => isInitialized;

    public override Task Fetch()
    {
        Journal.Info("Fetching data...");
        HandOverDefaults();
        OnFetch.Raise();
        return Task.CompletedTask;
    }

    public override bool TryGetValue<T>(string key, out T? value)
        where T : default
    {
        value = default;

        if (!Types.Contains(typeof(T)))
        {
            return false;
        }

        // What is there may be of another type; then it is as good as empty.
        source.TryGet(key, out value);
        return true;
    }

    protected override void Start()
    {
        HandOverDefaults();
        isInitialized = true;
        Journal.Info("RemoteConfig configured and ready!");
        OnFetch.Raise();
    }

    /// <summary>The game's own values stand above them.</summary>
    private void HandOverDefaults()
    {
        foreach (var (key, value) in Default)
        {
            if (source.Get<string>(key) == null)
            {
                source.SetDefault(key, value);
            }
        }
    }
}
