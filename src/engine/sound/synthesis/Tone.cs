using System.Runtime.CompilerServices;

namespace Engine.Sound;

/// <summary>
/// An instrument: a few sine partials and a band of noise, each dying away at its own speed. That is enough for
/// mallets, wood, bells, plucked strings, flutes, engines and wind.
/// </summary>
internal sealed class Tone
{
    /// <summary>Samples between two looks at pitch and level.</summary>
    private const int BlockLength = 4 * Sine.Stride;
    private const double BlockSeconds = (double)BlockLength / Waveform.Rate;

    private readonly Partial[] partials;
    private readonly Partial noise;
    private readonly double focus;
    private readonly double attack;
    private readonly double release;
    private readonly double decay;
    private readonly double drop;
    private readonly double vibrato;
    private readonly double pulse;

    /// <summary>Reads a line such as "marimba 1 4*.2/.3 ~3*.1/.05 attack=2 decay=.8"; ~ marks the noise.</summary>
    public Tone(RecipeLine line)
    {
        partials = [.. line.Words.Where(word => word[0] != '~').Select(Partial.Parse)];
        noise = line.Words.Where(word => word[0] == '~').Select(word => Partial.Parse(word[1..])).FirstOrDefault();
        focus = line.Take("focus", 1);
        attack = line.Take("attack", 2) / 1000;
        release = line.Take("release", 12) / 1000;
        decay = line.Take("decay", 0);
        drop = line.Take("drop", 0);
        vibrato = line.Take("vibrato", 0);
        pulse = line.Take("pulse", 0);
    }

    /// <summary>How long a note is heard that is held for so many seconds.</summary>
    public double Seconds(double pitch, double hold)
    {
        var held = hold + release;
        return decay > 0 ? Math.Min(held, Ring(pitch) * 0.83) : held;
    }

    /// <summary>Adds a note to a buffer. It starts and ends at zero, whatever its length.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Play(Span<float> buffer, in Stroke stroke)
    {
        var turn = 2 * Math.PI * Pitch.Hertz(stroke.Pitch) / Waveform.Rate;
        var ring = Ring(stroke.Pitch);
        var seconds = Seconds(stroke.Pitch, stroke.Hold);
        var hiss = new NoiseBand(noise, stroke.Level, ring, stroke.Seed);
        Span<Sine> sines = stackalloc Sine[partials.Length];

        for (var i = 0; i < sines.Length; i++)
        {
            sines[i] = new Sine(partials[i], stroke.Level, ring);
        }

        var bend = double.NaN;
        var speed = 1.0;
        var beats = 0.0;
        var level = 0f;
        var time = 0.0;

        for (var at = (int)(stroke.Start * Waveform.Rate); time < seconds; at += BlockLength)
        {
            var nextBend = (stroke.Glide * time / seconds) + Bend(time);

            if (nextBend != bend)
            {
                bend = nextBend;
                speed = Math.Pow(2, bend / 12);
                Tune(sines, ref hiss, turn * speed);
            }

            time += BlockSeconds;
            beats += pulse * speed * BlockSeconds;
            var nextLevel = (float)(Ease(time / attack) * Ease((seconds - time) / release) * Throb(beats));
            var slope = (nextLevel - level) / BlockLength;
            Add(sines, ref hiss, buffer.Slice(at, BlockLength), level, slope);
            level = nextLevel;
        }
    }

    private void Tune(Span<Sine> sines, ref NoiseBand hiss, double turn)
    {
        hiss.Tune(turn, focus);

        foreach (ref var sine in sines)
        {
            sine.Tune(turn);
        }
    }

    private static void Add(Span<Sine> sines, ref NoiseBand hiss, Span<float> block, float level, float slope)
    {
        foreach (ref var sine in sines)
        {
            if (sine.IsHeard)
            {
                sine.Add(block, level, slope);
            }
        }

        if (hiss.IsHeard)
        {
            hiss.Add(block, level, slope);
        }
    }

    /// <summary>Rises smoothly from 0 to 1.</summary>
    private static double Ease(double part) => part <= 0 ? 0 : part >= 1 ? 1 : part * part * (3 - (2 * part));

    /// <summary>Seconds until a note is silent; low notes ring longer.</summary>
    private double Ring(double pitch) => decay * Math.Pow(440 / Pitch.Hertz(pitch), 0.4);

    /// <summary>How far the tone itself bends a note: down from the stroke as drums do, and to and fro.</summary>
    private double Bend(double time)
    {
        const double DropEnd = 0.06;
        var bend = 0.0;

        if (drop > 0 && time < DropEnd)
        {
            bend += drop * Math.Exp(-time / 0.012);
        }

        if (vibrato > 0)
        {
            bend += vibrato * Math.Sin(time * 33) * Ease((time * 3) - 0.5);
        }

        return bend;
    }

    /// <summary>The beat of an engine or a rotor.</summary>
    private double Throb(double beats) => pulse > 0 ? 0.55 - (0.45 * Math.Cos(2 * Math.PI * beats)) : 1;
}
