using System.Runtime.CompilerServices;

namespace Engine.Sound;

/// <summary>A band of noise that dies away: breath, wind, gravel and the knock of a mallet.</summary>
internal struct NoiseBand(Partial partial, float level, double ring, uint seed)
{
    // Brings the random whole numbers to about -1 to 1.
    private const float Unit = 4.6e-10f;
    private const float Silence = 1e-5f;

    private readonly float fade = (float)Partial.Fade(ring * partial.Share);
    private uint random = seed;
    private float strength = partial.Level * level;
    private float low;
    private float band;
    private float dulled;
    private float keep;
    private float pass;
    private float settle;
    private float dullness;

    public readonly bool IsHeard => strength > Silence;

    /// <summary>Sets the note's frequency, in radians a sample, and how narrow the band around its ratio is.</summary>
    public void Tune(double turn, double focus)
    {
        var angle = turn * partial.Ratio;
        var tangent = Math.Tan(Math.Min(angle / 2, 1.2));
        var damping = 1 / (1 + (tangent * (tangent + (1 / focus))));
        keep = (float)damping;
        pass = (float)(tangent * damping);
        settle = (float)(tangent * tangent * damping);
        dullness = (float)(1 - Math.Exp(-1.5 * angle));
    }

    /// <summary>Adds the next samples at a level that moves evenly.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Add(Span<float> samples, float level, float slope)
    {
        // Held in local variables for speed, as in Sine.
        var (low, band, dulled, strength, random) = (this.low, this.band, this.dulled, this.strength, this.random);
        var (keep, pass, settle, dullness, fade) = (this.keep, this.pass, this.settle, this.dullness, this.fade);

        for (var i = 0; i < samples.Length; i++)
        {
            random = (random * 1664525) + 1013904223;
            var push = ((int)random * Unit * strength) - low;
            var middle = (keep * band) + (pass * push);
            low += 2 * ((pass * band) + (settle * push));
            band = (2 * middle) - band;

            // A second, gentler filter takes off the hiss that the band lets through above itself.
            dulled += dullness * (middle - dulled);
            samples[i] += level * dulled;
            level += slope;
            strength *= fade;
        }

        (this.low, this.band, this.dulled, this.strength, this.random) = (low, band, dulled, strength, random);
    }
}
