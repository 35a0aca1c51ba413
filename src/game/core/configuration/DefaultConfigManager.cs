using Engine;
using Wicker.Services;

namespace Shaftwell.Core;

/// <summary>Reads the configuration documents from the game's resources, each under the name of its file.</summary>
public sealed class DefaultConfigManager : IDefaultConfigManager
{
    private const string DefaultConfig = "DefaultConfig";

    private readonly Dictionary<string, string> documents = [];

    public void InitializeDefaultConfigs()
    {
        documents.Clear();

        foreach (var file in Directory.GetFiles(Path.Combine(Host.Current.ResourceFolder, DefaultConfig), "*.json"))
        {
            documents[Path.GetFileNameWithoutExtension(file)] = File.ReadAllText(file);
        }
    }

    public string GetConfigElement(string key) => GetLocalConfig(key);

    public string GetLocalConfig(string key) => GetDefaultConfigs().GetValueOrDefault(key) ?? "";

    public IReadOnlyDictionary<string, string> GetDefaultConfigs()
    {
        if (documents.Count == 0)
        {
            InitializeDefaultConfigs();
        }

        return documents;
    }
}
