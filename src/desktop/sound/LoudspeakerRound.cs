using Engine.Sound;

namespace Shaftwell.Desktop;

/// <summary>A waveform on its way through a stream.</summary>
/// <param name="waveform">What is heard, its last ringing included.</param>
/// <param name="seconds">When the next round may begin.</param>
internal sealed class LoudspeakerRound(Waveform waveform, double seconds)
{
    private readonly int length = (int)(seconds * Waveform.Rate);
    private readonly int end = waveform.Samples.Length / waveform.Channels;
    private int position;

    /// <summary>Until the next round may begin.</summary>
    public int FramesLeft => Math.Max(0, length - position);

    public bool HasDiedAway => position >= end;

    /// <summary>Adds the next frames to those of a buffer with two channels.</summary>
    public void AddTo(Span<short> target)
    {
        var channels = waveform.Channels;
        var next = waveform.Samples.AsSpan(Math.Min(position, end) * channels);
        var frames = Math.Min(target.Length / 2, next.Length / channels);

        for (var i = 0; i < frames; i++)
        {
            target[2 * i] += next[i * channels];
            target[(2 * i) + 1] += next[((i + 1) * channels) - 1];
        }

        position += target.Length / 2;
    }
}
