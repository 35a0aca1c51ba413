using System.Text.Json.Serialization;
using Contexts.Injection;
using Wicker.Models;

namespace Shaftwell.Ui;

/// <summary>Whoever changes the choice of a language raises its <see cref="Model.Update"/> to have it saved.</summary>
public sealed class LocalizationService : Model
{
    [Inject]
    public ILocalizationModel LocalizationModel { get; set; } = null!;

    public LocalizationSave GetSaves() => new()
    {
        Language = LocalizationModel.Language,
        IsGetFromOS = LocalizationModel.IsGetFromOS,
    };

    public void Restore(LocalizationSave save)
    {
        LocalizationModel.Language = save.Language;
        LocalizationModel.IsGetFromOS = save.IsGetFromOS;
    }
}

/// <summary>The choice of a language as it is stored.</summary>
public sealed class LocalizationSave
{
    [JsonRequired]
    public string Language { get; set; } = "English";

    [JsonPropertyName("isGetFromOS")]
    public bool IsGetFromOS { get; set; } = true;
}
