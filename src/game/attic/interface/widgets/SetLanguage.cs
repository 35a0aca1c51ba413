using Shaftwell.Ui;

namespace Shaftwell.Attic;

/// <summary>Lets a scene speak one language, whatever the player's is.</summary>
public sealed class SetLanguage(string language) : Component
{
    protected override void Start() => LoadLanguage();

    private void LoadLanguage() => Localization.SetCurrentLanguage(language);
}
