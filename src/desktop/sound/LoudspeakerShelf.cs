using Engine.Sound;

namespace Shaftwell.Desktop;

/// <summary>All short sounds, made once and ready to be played.</summary>
internal sealed class LoudspeakerShelf : IDisposable
{
    private readonly Dictionary<(SoundClip Clip, int Version), LoudspeakerSound> sounds = [];

    public LoudspeakerShelf(SoundBook book, CancellationToken cancellation)
    {
        foreach (var clip in book.Clips.Where(clip => !clip.IsLong))
        {
            for (var version = 0; version < clip.Versions && !cancellation.IsCancellationRequested; version++)
            {
                sounds[(clip, version)] = new LoudspeakerSound(clip.Make(version));
            }
        }
    }

    public LoudspeakerSound Get(SoundClip clip, int version) => sounds[(clip, version)];

    public void Dispose()
    {
        foreach (var sound in sounds.Values)
        {
            sound.Dispose();
        }
    }
}
