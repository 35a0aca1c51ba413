namespace Wicker.Services;

/// <summary>Gives the configuration documents that come with the game, as texts.</summary>
public interface IDefaultConfigManager
{
    /// <summary>The document's text; empty when there is none.</summary>
    string GetConfigElement(string key);

    IReadOnlyDictionary<string, string> GetDefaultConfigs();
}
