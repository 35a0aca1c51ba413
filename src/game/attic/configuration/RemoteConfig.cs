namespace Shaftwell.Attic;

/// <summary>A part of the scene through which one finds the values. The last one that woke counts.</summary>
public abstract class RemoteConfig : Component, IConfigService
{
    private static readonly PerHost<IConfigService?> LiveService = new(static () => null);
    private static readonly PerHost<Event> Fetched = new(static () => new Event());
    private static readonly PerHost<Dictionary<string, object>> Defaults = new(static () => []);

    public static IConfigService? Live => LiveService.Value;

    /// <summary>Raised whenever values may have changed.</summary>
    public static Event OnFetch => Fetched.Value;

    /// <summary>What holds until there is something newer.</summary>
    public static Dictionary<string, object> Default
    {
        get => Defaults.Value;
        set => Defaults.Value = value;
    }

    public abstract bool TryGetValue<T>(string key, out T? value);

    public abstract bool IsInit();

    public abstract Task Fetch();

    protected override void Wake() => LiveService.Value = this;
}
