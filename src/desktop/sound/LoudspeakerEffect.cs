using Engine.Sound;
using Raylib_cs;

namespace Shaftwell.Desktop;

using Sound = Raylib_cs.Sound;

/// <summary>A short sound that is played once.</summary>
internal sealed class LoudspeakerEffect : LoudspeakerChannel
{
    private readonly LoudspeakerSound source;
    private readonly Sound sound;
    private bool hasBegun;

    public LoudspeakerEffect(Voice voice, LoudspeakerShelf shelf)
        : base(voice)
    {
        source = shelf.Get(voice.Clip, voice.Version);
        sound = source.Take();
    }

    protected override bool IsRinging => Raylib.IsSoundPlaying(sound);

    public override void Pause() => Raylib.PauseSound(sound);

    public override void Resume() => Raylib.ResumeSound(sound);

    public override void Dispose()
    {
        Raylib.StopSound(sound);
        source.GiveBack(sound);
    }

    protected override void Play(float volume, float pitch, float pan)
    {
        Raylib.SetSoundVolume(sound, volume);
        Raylib.SetSoundPitch(sound, pitch);
        Raylib.SetSoundPan(sound, pan);

        if (!hasBegun)
        {
            hasBegun = true;
            Raylib.PlaySound(sound);
        }
    }
}
