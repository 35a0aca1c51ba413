using System.Diagnostics.CodeAnalysis;
using System.Text.Json;
using Engine.Storage;
using Wicker.Services;

namespace Shaftwell.Core;

/// <summary>
/// Answers for every value that can be tuned. Values that the game has fixed stand above all; below them are the
/// defaults, most of them the documents that come with the game. Nothing is fetched from outside.
/// </summary>
public class SDKBundleRemoteConfig(IDefaultConfigManager defaultConfigManager) : IRemoteConfig
{
    private readonly Dictionary<string, object> hardValues = [];
    private readonly Dictionary<string, object> defaults = [];

    [PostConstruct]
    public void LoadDocuments()
    {
        foreach (var (key, document) in defaultConfigManager.GetDefaultConfigs())
        {
            SetDefault(key, document);
        }
    }

    public void SetDefault(string key, object value, bool hardCode = false)
    {
        if (hardCode)
        {
            hardValues.Add(key, value);
            Journal.Info($"[RC] Added {key} to Hard Code");
        }

        if (!defaults.TryAdd(key, value))
        {
            Journal.Warning($"[RC] Override {key}");
            defaults[key] = value;
        }
    }

    public T? Get<T>(string key) =>
        (hardValues.GetValueOrDefault(key) ?? FindOutside(key) ?? defaults.GetValueOrDefault(key)) is { } value
            ? ConvertTo<T>(key, value)
            : default;

    public bool TryGet<T>(string key, [NotNullWhen(true)] out T? value)
    {
        try
        {
            value = Get<T>(key);
            return value != null;
        }
        catch (Exception exception) when (exception is FormatException or OverflowException)
        {
            Journal.Warning($"[RC] Retrieving config value of {key} is failed.\n{exception.Message}");
            value = default;
            return false;
        }
    }

    /// <summary>A newer value than the default one, if anybody has it.</summary>
    protected virtual string? FindOutside(string key) => null;

    private static T? ConvertTo<T>(string key, object value)
    {
        if (typeof(T) == typeof(string) || typeof(T) == typeof(bool) || typeof(T) == typeof(int)
            || typeof(T) == typeof(long) || typeof(T) == typeof(float))
        {
            return (T)Convert.ChangeType(value, typeof(T));
        }

        try
        {
            return Json.Read<T>(Convert.ToString(value)!);
        }
        catch (JsonException exception)
        {
            Journal.Warning($"[RC] {exception.Message}");
            Journal.Warning($"Unsupported type of reflection {typeof(T).FullName}: \"{key}\" at {exception.Path}");
            return default;
        }
    }
}
