using Contexts.Injection;
using Shaftwell.Core;

namespace Shaftwell.Ui;

/// <summary>Lets the game speak as the player's system does, and as he has chosen as soon as that is known.</summary>
public sealed class SetLanguageView : StartedView
{
    [Inject]
    public ILocalizationModel LocalizationModel { get; set; } = null!;

    [Inject]
    public LocalizationService LocalizationService { get; set; } = null!;

    protected override void Wake() => Localization.SetCurrentLanguage(Language.OfSystem.Name);

    protected override void InitHandler()
    {
        var chosen = LocalizationModel.IsGetFromOS ? Language.OfSystem.Name : LocalizationModel.Language;
        var language = Localization.CheckLanguage(chosen) ? chosen : Language.English.Name;
        LocalizationModel.Language = language;
        Localization.SetCurrentLanguage(language);
        LocalizationService.Update.Raise("");
    }
}
