using System.Runtime.CompilerServices;

namespace Engine.Sound;

/// <summary>The one small, soft room in which everything sounds: four echoes that feed each other.</summary>
internal sealed class Room
{
    /// <summary>How long a sound goes on in the room, in seconds.</summary>
    public const double Echo = 0.4;

    private const float Feedback = 0.74f;

    private readonly Delay early = new(241);
    private readonly Delay late = new(557);
    private readonly Wall first = new(743);
    private readonly Wall second = new(911);
    private readonly Wall third = new(1129);
    private readonly Wall fourth = new(1327);

    /// <summary>Adds the room to a sound.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Add(Span<float> samples, float amount)
    {
        for (var i = 0; i < samples.Length; i++)
        {
            samples[i] += amount * Reflect(samples[i]);
        }
    }

    /// <summary>Adds the room to a sound with two channels, which it makes wider.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Add(Span<float> left, Span<float> right, float amount)
    {
        for (var i = 0; i < left.Length; i++)
        {
            Reflect((left[i] + right[i]) / 2);
            left[i] += amount * (first.Echo + third.Echo);
            right[i] += amount * (second.Echo + fourth.Echo);
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private float Reflect(float input)
    {
        input = early.Scatter(late.Scatter(input));
        var half = (first.Listen() + second.Listen() + third.Listen() + fourth.Listen()) / 2;
        first.Answer(input, half);
        second.Answer(input, half);
        third.Answer(input, half);
        fourth.Answer(input, half);
        return half;
    }

    /// <summary>Gives back what went in so many samples ago.</summary>
    private sealed class Delay(int length)
    {
        private readonly float[] line = new float[length];
        private int at;

        public float Oldest => line[at];

        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        public void Push(float sample)
        {
            line[at] = sample;
            at = at + 1 < line.Length ? at + 1 : 0;
        }

        /// <summary>Smears a stroke over time without colouring it.</summary>
        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        public float Scatter(float input)
        {
            const float Share = 0.6f;
            var old = Oldest;
            var kept = input + (Share * old);
            Push(kept);
            return old - (Share * kept);
        }
    }

    /// <summary>Throws back what it hears, late and duller, and hears the other walls too.</summary>
    private sealed class Wall(int distance)
    {
        private const float Softness = 0.38f;
        private readonly Delay delay = new(distance);

        public float Echo { get; private set; }

        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        public float Listen() => Echo += Softness * (delay.Oldest - Echo);

        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        public void Answer(float input, float others) => delay.Push(input + (Feedback * (Echo - others)));
    }
}
