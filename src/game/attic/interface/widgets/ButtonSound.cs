using Shaftwell.Sound;

namespace Shaftwell.Attic;

/// <summary>Plays a sound whenever a button is clicked.</summary>
public sealed class ButtonSound : Component
{
    public SoundProfile? SoundProfile { get; set; }

    /// <summary>Without one, the button of its own object.</summary>
    public Button? Button { get; set; }

    public void OnClick() => SoundProfile?.Play();

    protected override void Wake()
    {
        Button ??= SceneObject.Get<Button>();

        if (Button == null)
        {
            Journal.Warning($"ButtonSound: no Button component found on game oject {SceneObject.Name}!");
            return;
        }

        Button.Clicked.Add(OnClick);
    }
}
