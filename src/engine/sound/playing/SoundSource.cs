using Engine.Scene;

namespace Engine.Sound;

/// <summary>Plays one clip at a time. <see cref="MixingDesk"/> decides whether and how it is heard.</summary>
public sealed class SoundSource : Component
{
    private Voice? voice;

    public SoundClip? Clip { get; set; }

    /// <summary>Begins again at the end, until it is stopped.</summary>
    public bool Loop { get; set; }

    public float Volume { get; set; } = 1;

    /// <summary>Higher plays faster, too; 1 is as the clip was made.</summary>
    public float Pitch { get; set; } = 1;

    /// <summary>Goes on unheard.</summary>
    public bool Mute { get; set; }

    /// <summary>From 0, heard alike everywhere, to 1, heard only from a place that the player sees.</summary>
    public float SpatialBlend { get; set; }

    /// <summary>Whose place it is heard from; without one, that of its own object.</summary>
    public SceneObject? Place { get; set; }

    /// <summary>Also true while all sound is paused.</summary>
    public bool IsPlaying => voice is { IsOver: false };

    /// <summary>Plays its clip from the start, unless enough of that kind is heard already.</summary>
    public void Play()
    {
        Stop();
        voice = Clip != null && IsRunning ? Host.Current.Sounds.Start(this, Clip) : null;
    }

    public void Stop() => voice?.Stop();

    protected override void SwitchedOff() => Stop();
}
