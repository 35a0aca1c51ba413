using Engine.Sound;

namespace Shaftwell.Desktop;

/// <summary>Plays one voice of the mixing desk on the sound card.</summary>
internal abstract class LoudspeakerChannel(Voice voice) : IDisposable
{
    /// <summary>Raylib plays what comes from the middle more softly than it is.</summary>
    private const float FullVolume = 1 / 0.6875f;

    /// <summary>What still rings so many seconds after its end is no longer played: the sound card has stopped.</summary>
    private const float LongestRinging = 10;

    private float remaining = 1;
    private float rung;
    private float level;
    private float pitch;
    private float pan;

    public Voice Voice { get; } = voice;

    public bool IsMusic => Voice.Clip.Kind == SoundKind.Music;

    /// <summary>How long it takes to fade when it is stopped before its end: a sudden stop would click.</summary>
    private float FadeSeconds => IsMusic ? 2 : 0.05f;

    protected abstract bool IsRinging { get; }

    /// <summary>Follows the voice; false when nothing is left to hear.</summary>
    /// <param name="seconds">Since the last call.</param>
    /// <param name="master">The level of everything.</param>
    public bool Update(float seconds, float master)
    {
        if (Voice.WasStopped)
        {
            remaining -= seconds / FadeSeconds;
        }

        rung += Voice.IsOver ? seconds : 0;

        if (remaining <= 0 || rung > LongestRinging || (Voice.IsOver && !IsRinging))
        {
            return false;
        }

        // Once it is over, its source may speak for another voice.
        if (!Voice.IsOver)
        {
            (level, pitch, pan) = (Voice.Level, Voice.Pitch, Voice.Pan);
        }

        Play(level * master * remaining * FullVolume, pitch, (1 - pan) / 2);
        return true;
    }

    public abstract void Pause();

    public abstract void Resume();

    public abstract void Dispose();

    /// <summary>Plays on with these settings.</summary>
    /// <param name="volume">From 0 to 1.</param>
    /// <param name="pitch">1 is as it was made.</param>
    /// <param name="pan">From 0, right, to 1, left.</param>
    protected abstract void Play(float volume, float pitch, float pan);
}
