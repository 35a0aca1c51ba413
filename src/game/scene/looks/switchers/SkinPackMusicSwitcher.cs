using Shaftwell.Core;
using Shaftwell.Sound;

namespace Shaftwell.Scene;

/// <summary>Lets the sound manager of its object play the music of the present pack, once the game has started.</summary>
public sealed class SkinPackMusicSwitcher : SkinPackSelector<SoundProfile>
{
    private SoundProfile? playing;

    [Inject] public InitSignal InitSignal { get; set; } = null!;

    protected override void Start() => Follow(InitSignal, base.Start);

    protected override void Select(SoundProfile? chosen)
    {
        if (chosen == null || chosen == playing)
        {
            return;
        }

        var manager = SceneObject.Get<SoundManager>()!;
        manager.DefaultBackgroundMusicProfile = playing = chosen;

        if (manager.MusicAudioSource is { } source)
        {
            source.Stop();
            manager.Play(source, chosen);
        }
        else
        {
            manager.MusicAudioSource = manager.PlaySound(chosen);
        }
    }
}
