using Engine.Sound;
using Raylib_cs;

namespace Shaftwell.Desktop;

/// <summary>Music, or an effect that loops: each round follows the last one without a seam.</summary>
internal sealed unsafe class LoudspeakerStream : LoudspeakerChannel
{
    /// <summary>How long before its turn the next round is made. It takes a second or two, and a take of a song 14 MB.</summary>
    private const int SecondsAhead = 20;

    private readonly short[] buffer = new short[2 * LoudspeakerDevice.StreamFrames];
    private readonly List<LoudspeakerRound> rounds = [];
    private readonly AudioStream stream = Raylib.LoadAudioStream(Waveform.Rate, 16, 2);
    private Task<Waveform>? waveform;
    private int versionOfWaveform;
    private int begun;

    public LoudspeakerStream(Voice voice)
        : base(voice) => Raylib.PlayAudioStream(stream);

    /// <summary>The version whose turn is next; the stream may be one round ahead of its voice.</summary>
    private int? Due => begun < Voice.Beginnings ? Voice.Version : begun == Voice.Beginnings ? Voice.Next : null;

    private bool IsNextNear => rounds is not [.., { FramesLeft: > SecondsAhead * Waveform.Rate }];

    protected override bool IsRinging => rounds.Count > 0;

    public override void Pause() => Raylib.PauseAudioStream(stream);

    public override void Resume() => Raylib.ResumeAudioStream(stream);

    public override void Dispose() => Raylib.UnloadAudioStream(stream);

    protected override void Play(float volume, float pitch, float pan)
    {
        Raylib.SetAudioStreamVolume(stream, volume);
        Raylib.SetAudioStreamPitch(stream, pitch);
        Raylib.SetAudioStreamPan(stream, pan);

        if (volume > 0 && IsNextNear && Due is { } due && (waveform == null || versionOfWaveform != due))
        {
            Prepare(due);
        }

        // Both halves at most: a card without a clock would take more for ever.
        for (var half = 0; half < 2 && Raylib.IsAudioStreamProcessed(stream) && Fill(); half++)
        {
            fixed (short* samples = buffer)
            {
                Raylib.UpdateAudioStream(stream, samples, LoudspeakerDevice.StreamFrames);
            }
        }
    }

    private void Prepare(int version)
    {
        versionOfWaveform = version;
        waveform = Task.Run(() => Voice.Clip.Make(version));
    }

    /// <summary>Mixes the next frames; false when there is nothing to hear.</summary>
    private bool Fill()
    {
        Array.Clear(buffer);
        var rest = buffer.AsSpan();

        while (rest.Length > 0 && (rounds is [.., { FramesLeft: > 0 }] || TryBegin()))
        {
            var frames = Math.Min(rest.Length / 2, rounds[^1].FramesLeft);
            Mix(rest[..(2 * frames)]);
            rest = rest[(2 * frames)..];
        }

        // What rings on after the last round.
        Mix(rest);
        var hasSound = rounds.Count > 0;

        if (rounds.RemoveAll(static round => round.HasDiedAway) > 0 && IsMusic)
        {
            // A take of a song is more garbage than the game makes in minutes, and would stay for many more.
            FreedMemory.SweepOut(mayHalt: false);
        }

        return hasSound;
    }

    private bool TryBegin()
    {
        if (Due is not { } due || due != versionOfWaveform || waveform is not { IsCompletedSuccessfully: true })
        {
            return false;
        }

        begun = Math.Max(begun + 1, Voice.Beginnings);
        rounds.Add(new LoudspeakerRound(waveform.Result, Voice.Clip.Seconds(due)));

        if (IsMusic)
        {
            // Another take follows, often after a rest. This one must not stay in memory until then.
            waveform = null;
        }

        return true;
    }

    private void Mix(Span<short> target)
    {
        foreach (var round in rounds)
        {
            round.AddTo(target);
        }
    }
}
