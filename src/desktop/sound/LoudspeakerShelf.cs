using Engine.Sound;
using Raylib_cs;

namespace Shaftwell.Desktop;

using Sound = Raylib_cs.Sound;

/// <summary>
/// All short sounds, made once and ready to be played, also several times at once. As the sound card takes them they are four
/// times as large, so each waits as it was made until it is heard.
/// </summary>
internal sealed unsafe class LoudspeakerShelf : IDisposable
{
    private readonly Dictionary<(SoundClip Clip, int Version), Waveform> unheard = [];
    private readonly Dictionary<(SoundClip Clip, int Version), Sound> sounds = [];
    private readonly Dictionary<(SoundClip Clip, int Version), Stack<Sound>> free = [];

    public LoudspeakerShelf(SoundBook book, CancellationToken cancellation)
    {
        foreach (var clip in book.Clips.Where(clip => !clip.IsLong))
        {
            for (var version = 0; version < clip.Versions && !cancellation.IsCancellationRequested; version++)
            {
                unheard[(clip, version)] = clip.Make(version);
                free[(clip, version)] = [];
            }
        }
    }

    /// <summary>Gives a sound that nobody else plays; it is to be given back.</summary>
    public Sound Take(SoundClip clip, int version)
    {
        if (free[(clip, version)].TryPop(out var sound))
        {
            return sound;
        }

        if (unheard.Remove((clip, version), out var waveform))
        {
            sounds[(clip, version)] = Load(waveform);
        }

        return Raylib.LoadSoundAlias(sounds[(clip, version)]);
    }

    public void GiveBack(SoundClip clip, int version, Sound sound) => free[(clip, version)].Push(sound);

    public void Dispose()
    {
        foreach (var alias in free.Values.SelectMany(aliases => aliases))
        {
            Raylib.UnloadSoundAlias(alias);
        }

        foreach (var sound in sounds.Values)
        {
            Raylib.UnloadSound(sound);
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
