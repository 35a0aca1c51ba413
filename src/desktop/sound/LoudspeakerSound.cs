using Engine.Sound;
using Raylib_cs;

namespace Shaftwell.Desktop;

using Sound = Raylib_cs.Sound;

/// <summary>
/// A short sound that can be played several times at once. As the sound card takes it it is four times as large, so it waits as
/// it was made until it is first heard.
/// </summary>
internal sealed unsafe class LoudspeakerSound(Waveform waveform) : IDisposable
{
    private readonly Stack<Sound> free = [];
    private Waveform? unheard = waveform;
    private Sound loaded;

    /// <summary>Gives one that nobody else plays; it is to be given back.</summary>
    public Sound Take()
    {
        if (free.TryPop(out var sound))
        {
            return sound;
        }

        if (unheard != null)
        {
            loaded = Load(unheard);
            unheard = null;
        }

        return Raylib.LoadSoundAlias(loaded);
    }

    public void GiveBack(Sound sound) => free.Push(sound);

    public void Dispose()
    {
        foreach (var alias in free)
        {
            Raylib.UnloadSoundAlias(alias);
        }

        if (unheard == null)
        {
            Raylib.UnloadSound(loaded);
        }
    }

    private static Sound Load(Waveform waveform)
    {
        fixed (short* samples = waveform.Samples)
        {
            return Raylib.LoadSoundFromWave(new Wave
            {
                SampleCount = (uint)(waveform.Samples.Length / waveform.Channels),
                SampleRate = Waveform.Rate,
                SampleSize = 16,
                Channels = (uint)waveform.Channels,
                Data = samples,
            });
        }
    }
}
