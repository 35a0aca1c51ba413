using Wicker.Models;

namespace Shaftwell.Ui;

/// <inheritdoc cref="ILocalizationModel"/>
public sealed class LocalizationModel : Model, ILocalizationModel
{
    public string Language
    {
        get;
        set => Set(ref field, value);
    } = "English";

    public bool IsGetFromOS
    {
        get;
        set => Set(ref field, value);
    } = true;
}
