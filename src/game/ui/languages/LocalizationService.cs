using Wicker.Models;

namespace Shaftwell.Ui;

/// <summary>Whoever changes the choice of a language raises its <see cref="Model.Update"/> to have it saved.</summary>
public sealed class LocalizationService(ILocalizationModel localizationModel) : Model
{
    public LocalizationSave GetSaves() => new()
    {
        Language = localizationModel.Language,
        IsGetFromOS = localizationModel.IsGetFromOS,
    };

    public void Restore(LocalizationSave save)
    {
        localizationModel.Language = save.Language;
        localizationModel.IsGetFromOS = save.IsGetFromOS;
    }
}
