using Wicker.Services;

namespace Shaftwell.Core;

/// <summary>Reads the configuration documents from the game's resources, each under the name of its file.</summary>
public sealed class DefaultConfigManager : IDefaultConfigManager
{
    private Dictionary<string, string>? documents;

    public string GetConfigElement(string key) => GetDefaultConfigs().GetValueOrDefault(key, "");

    public IReadOnlyDictionary<string, string> GetDefaultConfigs() =>
        documents ??= Directory.GetFiles(Path.Combine(Host.Current.ResourceFolder, "DefaultConfig"), "*.json")
            .ToDictionary(file => Path.GetFileNameWithoutExtension(file), File.ReadAllText);
}
