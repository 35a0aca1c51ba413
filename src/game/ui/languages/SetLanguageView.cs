using Shaftwell.Core;

namespace Shaftwell.Ui;

/// <summary>Lets the game speak as the player's system does, and as he has chosen as soon as that is known.</summary>
public sealed class SetLanguageView : StartedView
{
    [Inject] public ILocalizationModel LocalizationModel { get; set; } = null!;

    protected override void Wake() => Localization.SetCurrentLanguage(Language.OfSystem.Name);

    protected override void InitHandler() => SaveLocalization();

    private void SaveLocalization()
    {
        if (LocalizationModel.IsGetFromOS)
        {
            SetLanguageFromSystem();
        }
        else
        {
            SetLanguage(LocalizationModel.Language);
        }
    }

    private void SetLanguageFromSystem() => SetLanguage(Language.OfSystem.Name);

    private void SetLanguage(string currentLanguage)
    {
        var language = Localization.CheckLanguage(currentLanguage) ? currentLanguage : Language.English.Name;
        LocalizationModel.Language = language;
        Localization.SetCurrentLanguage(language);
    }
}
