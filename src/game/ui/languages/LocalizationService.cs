using Wicker.Models;

namespace Shaftwell.Ui;

/// <summary>Keeps the player's choice of a language from one start to the next.</summary>
public sealed class LocalizationService(ILocalizationModel localizationModel) : IModel
{
    public TextEvent Update => localizationModel.Update;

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
