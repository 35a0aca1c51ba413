namespace Shaftwell.Ui;

/// <summary>Writes a text on the label to which it is added, and again whenever the game changes its language.</summary>
/// <param name="key">The key of the text.</param>
public sealed class LocalizeText(string key) : View
{
    /// <summary>Takes the text where it is not a label that shows it.</summary>
    public Action<string>? Write { get; init; }

    protected override void Wake()
    {
        Follow(Localization.ChangeEvent, SetText);
        SetText(Localization.GetCurrentLanguage());
    }

    private void SetText(string language)
    {
        var text = Localization.GetTranslation(key);

        if (Write != null)
        {
            Write(text);
        }
        else
        {
            ((Label)SceneObject).Text = text;
        }
    }
}
