/*
 * Makes each version of the clips in a test host's sound book and measures the samples, so a clip
 * that breaks the rules fails without anyone listening. Loudness is compared with the target of
 * the clip's kind, and shrillness is the energy left after high-pass filtering, relative to the
 * whole. Music is only counted, not measured.
 */
using Engine.Sound;
using EngineTests;

namespace GameTests.Sound;

public sealed class SoundContentTests : IDisposable
{
    private readonly TestHost test = new();
    private readonly SoundBook book;

    public SoundContentTests() => book = test.Host.Sounds.Book;

    public void Dispose() => test.Dispose();

    [Fact]
    public void EveryEntryIsUnderstood()
    {
        Assert.Empty(test.Lines);
        Assert.Equal(2, book.Clips.Count(clip => clip.Kind == SoundKind.Music));
    }

    [Fact]
    public void EffectsAreEquallyLoudWithinTheirKindAndNeverShrill()
    {
        foreach (var clip in book.Clips.Where(clip => clip.Kind != SoundKind.Music))
        {
            for (var version = 0; version < clip.Versions; version++)
            {
                var sound = clip.Make(version);
                Assert.Equal(clip.Kind.Loudness, Loudness.Of(sound), 0.1);
                var all = Array.ConvertAll(sound.Samples, sample => (double)sample);
                // The ratio is in decibels: -15 dB allows about 3 % of the energy above the limit.
                // Pure silence gives NaN and so fails as well.
                var shrill = 10 * Math.Log10(Energy(Shrillness(all)) / Energy(all));
                Assert.True(shrill < -15, $"{clip} {version} has too much above 2 kHz: {shrill:f1} dB");
            }
        }
    }

    private static double Energy(double[] samples) => samples.Sum(sample => sample * sample);

    /// <summary>Leaves only what lies above 2 kHz, where the ear tires soonest.</summary>
    private static double[] Shrillness(double[] samples)
    {
        // Four passes of second order fall by about 48 dB per octave below 2 kHz.
        for (var pass = 0; pass < 4; pass++)
        {
            samples = PassHigh(samples, 2000);
        }

        return samples;
    }

    /// <summary>A Butterworth filter of second order.</summary>
    private static double[] PassHigh(double[] samples, double hertz)
    {
        var (sine, cosine) = Math.SinCos(2 * Math.PI * hertz / Waveform.Rate);
        var damping = sine / Math.Sqrt(2);
        var passed = new double[samples.Length];

        // Each output needs two earlier samples, so the first two stay zero.
        for (var i = 2; i < samples.Length; i++)
        {
            var change = (samples[i] - (2 * samples[i - 1]) + samples[i - 2]) * (1 + cosine) / 2;
            passed[i] = (change + (2 * cosine * passed[i - 1]) - ((1 - damping) * passed[i - 2])) / (1 + damping);
        }

        return passed;
    }
}
