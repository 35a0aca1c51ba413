using System.Runtime.CompilerServices;

namespace Engine.Sound;

/// <summary>Measures how loud a sound is to the ear, so that recipes need no volumes.</summary>
public static class Loudness
{
    /// <summary>What ITU-R BS.1770 adds so that a full sine shows as its level.</summary>
    private const double Offset = -0.691;

    /// <summary>The loudness of a finished sound at its loudest, in LUFS.</summary>
    public static double Of(Waveform waveform)
    {
        var channel = new float[waveform.Samples.Length / waveform.Channels];
        var energy = 0.0;

        for (var first = 0; first < waveform.Channels; first++)
        {
            for (var i = 0; i < channel.Length; i++)
            {
                channel[i] = waveform.Samples[(i * waveform.Channels) + first] / (float)short.MaxValue;
            }

            energy += Energy(channel);
        }

        // One channel comes out of both loudspeakers.
        return ToLoudness(waveform.Channels == 1 ? 2 * energy : energy);
    }

    /// <summary>The gain that brings a sound of this energy to a loudness in LUFS.</summary>
    internal static float Gain(double energy, double loudness) =>
        (float)Math.Pow(10, (loudness - ToLoudness(energy)) / 20);

    /// <summary>The energy of a channel's loudest 400 ms, weighted as the ear hears it (ITU-R BS.1770).</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    internal static double Energy(ReadOnlySpan<float> samples)
    {
        const int Quarter = Waveform.Rate / 10;
        double input1 = 0, input2 = 0, shelf1 = 0, shelf2 = 0, output1 = 0, output2 = 0;
        double sum1 = 0, sum2 = 0, sum3 = 0, most = 0;

        for (var start = 0; start < samples.Length; start += Quarter)
        {
            var sum = 0.0;

            foreach (var sample in samples.Slice(start, Math.Min(Quarter, samples.Length - start)))
            {
                // The head as a shelf for high notes, then less of the lowest ones; made for 44100 samples a second.
                var shelf = (1.530841230 * sample) - (2.650979995 * input1) + (1.169079080 * input2)
                    + (1.663655113 * shelf1) - (0.712595428 * shelf2);
                var output = shelf - (2 * shelf1) + shelf2 + (1.989169674 * output1) - (0.989199036 * output2);
                (input2, input1) = (input1, sample);
                (shelf2, shelf1) = (shelf1, shelf);
                (output2, output1) = (output1, output);
                sum += output * output;
            }

            most = Math.Max(most, sum1 + sum2 + sum3 + sum);
            (sum1, sum2, sum3) = (sum2, sum3, sum);
        }

        return most / (4 * Quarter);
    }

    private static double ToLoudness(double energy) => Offset + (10 * Math.Log10(energy + 1e-12));
}
