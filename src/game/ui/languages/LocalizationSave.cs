using System.Text.Json.Serialization;

namespace Shaftwell.Ui;

/// <summary>The choice of a language as it is stored.</summary>
public sealed class LocalizationSave
{
    [JsonRequired]
    public string Language { get; set; } = "English";

    [JsonPropertyName("isGetFromOS")]
    public bool IsGetFromOS { get; set; } = true;
}
