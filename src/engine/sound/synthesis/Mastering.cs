using System.Runtime.CompilerServices;

namespace Engine.Sound;

/// <summary>The last steps of each sound: its ends, its loudness and its samples as whole numbers.</summary>
internal static class Mastering
{
    /// <summary>Lays what rings on after the end of a loop over its beginning.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static Span<float> CloseLoop(Span<float> samples, int length)
    {
        for (var i = length; i < samples.Length; i++)
        {
            samples[i - length] += samples[i];
        }

        return samples[..length];
    }

    /// <summary>Cuts off the end that nobody hears, and fades what is left there.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static Span<float> Trim(Span<float> samples)
    {
        const float Unheard = 0.003f;
        const int FadeLength = Waveform.Rate / 40;
        var loudest = 0f;

        foreach (var sample in samples)
        {
            loudest = Math.Max(loudest, Math.Abs(sample));
        }

        var end = samples.Length;

        while (end > FadeLength && Math.Abs(samples[end - 1]) < loudest * Unheard)
        {
            end--;
        }

        for (var i = 0; i < Math.Min(FadeLength, end); i++)
        {
            samples[end - 1 - i] *= (float)i / FadeLength;
        }

        return samples[..end];
    }

    /// <summary>Writes one channel, louder by the gain, to every so many places of the target.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void Write(ReadOnlySpan<float> samples, float gain, Span<short> target, int channels)
    {
        for (var i = 0; i < samples.Length; i++)
        {
            target[i * channels] = (short)(Math.Clamp(samples[i] * gain, -1, 1) * short.MaxValue);
        }
    }
}
