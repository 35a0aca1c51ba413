namespace Shaftwell.Ui;

/// <summary>Writes a text on the label to which it is added, and again whenever the game changes its language.</summary>
/// <param name="key">The key of the text.</param>
public sealed class LocalizeText(string key) : View
{
    protected override void Wake()
    {
        Follow(Localization.ChangeEvent, _ => SetText());
        SetText();
    }

    private void SetText() => ((Label)SceneObject).Text = Localization.GetTranslation(key);
}
