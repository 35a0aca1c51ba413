using Engine.Sound;
using Shaftwell.Sound;

namespace Shaftwell.Attic;

/// <summary>What one hears when a popup comes and goes.</summary>
public interface IPopupWindowSounds
{
    void PlayOpenSound();

    void PlayCloseSound();
}

/// <summary>Plays clips on a source beside it.</summary>
public sealed class PopupWindowSounds(SoundClip? openSound, SoundClip? closeSound) : Component, IPopupWindowSounds
{
    public void PlayOpenSound() => Play(openSound);

    public void PlayCloseSound() => Play(closeSound);

    private void Play(SoundClip? clip)
    {
        var source = SceneObject.Get<SoundSource>() ?? SceneObject.AddNew<SoundSource>();
        source.Clip = clip;
        source.Play();
    }
}

/// <summary>Plays the game's own sounds, as the player has set them.</summary>
public sealed class CustomPopupWindowSounds(
    CustomPopupWindowSounds.SoundSetup open, CustomPopupWindowSounds.SoundSetup close) : Component, IPopupWindowSounds
{
    public void PlayOpenSound() => Play(open);

    public void PlayCloseSound() => Play(close);

    private static void Play(SoundSetup sound)
    {
        if (!sound.Mute)
        {
            sound.SoundProfile.Play();
        }
    }

    public readonly record struct SoundSetup(SoundProfile SoundProfile, bool Mute = false);
}
