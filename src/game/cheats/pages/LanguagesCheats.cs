using Shaftwell.Ui;
using static Shaftwell.Cheats.CheatMethodTypes;

namespace Shaftwell.Cheats;

/// <summary>Tries another language until the game ends. What the player chose for good stays.</summary>
[CheatClass("Localization"), CheatSortingOrder(320)]
public sealed class LanguagesCheats
{
    private readonly Event sourceChanged = new();
    private readonly Event languageChanged = new();

    [Inject] public ILocalizationModel LocalizationModel { get; set; } = null!;

    [PostConstruct]
    public void PostConstruct() => Localization.ChangeEvent.Add(_ => languageChanged.Raise());

    [CurrentLanguage, CheatMethod("src_toggle", "Use system language", CheatMethodTypes.Toggle)]
    [CheatDependencies("src_get", "src_listen")]
    public void FlipSource()
    {
        LocalizationModel.IsGetFromOS = !LocalizationModel.IsGetFromOS;
        sourceChanged.Raise();
    }

    [CurrentLanguage, CheatMethod("src_get", "", DataGetter), HideCheatView]
    public bool IsFromSystem() => LocalizationModel.IsGetFromOS;

    [CurrentLanguage, CheatMethod("src_listen", "", Listener)]
    public void ListenSource(Action callback, bool isOn) => sourceChanged.Listen(callback, isOn);

    [CurrentLanguage, CheatMethod("lang_enum", "", Enumerator), CheatDependencies("lang_toggle")]
    public IEnumerable<string> GetLanguages() => Localization.GetAllLanguages();

    [CurrentLanguage, CheatMethod("lang_toggle", "{0}", CheatMethodTypes.Toggle), HideCheatView, LinkedCheat]
    [CheatDependencies("lang_get", "lang_listen")]
    public void Choose(string language) => Localization.SetCurrentLanguage(language);

    [CurrentLanguage, CheatMethod("lang_get", "", DataGetter), HideCheatView]
    public bool IsCurrent(string language) => Localization.GetCurrentLanguage() == language;

    [CurrentLanguage, CheatMethod("lang_listen", "", Listener)]
    public void Listen(string language, Action callback, bool isOn) => languageChanged.Listen(callback, isOn);

    private sealed class CurrentLanguage() : CheatGroup("current_lang", "Select current language");
}
