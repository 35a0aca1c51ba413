using Shaftwell.Ui;

namespace Shaftwell.Settings;

/// <summary>Lets the player choose a language, or leave that to his system from the next start on.</summary>
public sealed class SelectLanguagePanelView : BaseWindow, IWindow
{
    private readonly WindowFrame frame = new() { IsPopup = true };
    private readonly Label currentLanguage = new() { Style = Letters.Name, Align = Placing.Start };
    private readonly Label localizeTextFromOSText = new() { Style = Letters.FaintSentence, Align = Placing.Start };
    private readonly ToggleView takesFromSystem = new();
    private readonly Grid buttons = new() { Columns = 2, Cell = new Vector2(0, 138), Spacing = new Vector2(20, 30) };

    [Inject] public ILocalizationModel LocalizationModel { get; set; } = null!;

    public static Element Create()
    {
        var panel = new SelectLanguagePanelView();
        panel.frame.View = panel;
        panel.frame.Content.Add(new Card
        {
            Content =
            {
                new Image { Sprite = Icons.Language, Size = new Vector2(104) },
                new Column { Share = 1, Spacing = 8, Content = { panel.currentLanguage, panel.localizeTextFromOSText } },
                panel.takesFromSystem,
            },
        });
        panel.frame.Content.Add(panel.buttons);

        foreach (var language in Language.All)
        {
            panel.buttons.Add(new SelectLanguageButton(language) { Clicked = () => panel.Choose(language) });
        }

        return panel.frame;
    }

    protected override void Start()
    {
        GetCurrentLocalizeText();
        takesFromSystem.Control.Changed.Add(SetCurrentLocalizeText);
        Refresh();
    }

    private void GetCurrentLocalizeText() => takesFromSystem.IsOn = LocalizationModel.IsGetFromOS;

    private void SetCurrentLocalizeText(bool takes) => LocalizationModel.IsGetFromOS = takes;

    private void Choose(Language language)
    {
        // What the player chose counts more than what his system speaks.
        LocalizationModel.Language = language.Name;
        LocalizationModel.IsGetFromOS = false;
        GetCurrentLocalizeText();
        Localization.SetCurrentLanguage(language.Name);
        Refresh();
    }

    /// <summary>Writes everything anew: it is read in the language that was chosen just now.</summary>
    private void Refresh()
    {
        var current = Localization.Current;
        frame.Title = Translate("language_title");
        currentLanguage.Text = Translate("language_current", current.OwnName);
        localizeTextFromOSText.Text = Translate("language_system");

        foreach (var button in buttons.Children.OfType<SelectLanguageButton>())
        {
            button.IsChosen = button.Language == current;
        }
    }
}
