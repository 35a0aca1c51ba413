using Shaftwell.Ui;

namespace Shaftwell.Settings;

/// <summary>A language by the name that its speakers give it. The chosen one has a tick.</summary>
public sealed class SelectLanguageButton : CandyButton
{
    public SelectLanguageButton(Language language)
    {
        Language = language;
        Text = language.OwnName;
        Tone = Tones.Blue;
    }

    public Language Language { get; }

    public bool IsChosen
    {
        set
        {
            Tone = value ? Tones.Yellow : Tones.Blue;
            Icon = value ? Icons.Check : null;
        }
    }
}
