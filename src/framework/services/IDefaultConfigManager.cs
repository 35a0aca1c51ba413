namespace Wicker.Services;

/// <summary>Gives the configuration documents that come with the game, as texts.</summary>
public interface IDefaultConfigManager
{
    /// <summary>Reads the documents anew.</summary>
    void InitializeDefaultConfigs();

    /// <summary>The document's text; empty when there is none.</summary>
    string GetConfigElement(string key);

    string GetLocalConfig(string key);

    IReadOnlyDictionary<string, string> GetDefaultConfigs();
}
