using Wicker.Models;

namespace Shaftwell.Ui;

/// <inheritdoc cref="ILocalizationModel"/>
public sealed class LocalizationModel : Model, ILocalizationModel
{
    public string Language { get; set; } = "English";

    public bool IsGetFromOS { get; set; } = true;
}
