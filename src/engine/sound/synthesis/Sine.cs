using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Engine.Sound;

/// <summary>One partial of a note: a sine that dies away.</summary>
internal struct Sine
{
    /// <summary>Samples that are made at once; each has a pointer of its own, and all turn and shrink together.</summary>
    public const int Stride = 8;

    /// <summary>Partials near the end of the hearable range would only come back as noise; in radians a sample.</summary>
    private const double HighestTurn = 2;

    private readonly double fade;
    private readonly float ratio;
    private Vector256<float> across;
    private Vector256<float> up;
    private float turnAcross;
    private float turnUp;
    private double secondsLeft;

    /// <param name="partial">Its frequency, strength and decay.</param>
    /// <param name="level">How strongly the note is struck.</param>
    /// <param name="ring">Seconds until the note is silent, or 0 for one that is held.</param>
    public Sine(Partial partial, float level, double ring)
    {
        ratio = partial.Ratio;
        fade = Partial.Fade(ring * partial.Share);
        across = Vector256.CreateScalar(partial.Level * level);
        secondsLeft = ring > 0 ? ring * partial.Share * 1.5 : double.PositiveInfinity;
    }

    public readonly bool IsHeard => secondsLeft > 0;

    /// <summary>Sets the note's frequency, in radians a sample.</summary>
    public void Tune(double turn)
    {
        var angle = turn * ratio;

        if (angle > HighestTurn)
        {
            secondsLeft = 0;
            return;
        }

        var (sine, cosine) = Math.SinCos(angle);
        var (stepAcross, stepUp) = ((float)(cosine * fade), (float)(sine * fade));
        Span<float> acrosses = stackalloc float[Stride];
        Span<float> ups = stackalloc float[Stride];
        var (x, y) = (across[0], up[0]);
        (turnAcross, turnUp) = (1, 0);

        for (var i = 0; i < Stride; i++)
        {
            (acrosses[i], ups[i]) = (x, y);
            (x, y) = ((x * stepAcross) - (y * stepUp), (x * stepUp) + (y * stepAcross));
            (turnAcross, turnUp) =
                ((turnAcross * stepAcross) - (turnUp * stepUp), (turnAcross * stepUp) + (turnUp * stepAcross));
        }

        across = Vector256.Create<float>(acrosses);
        up = Vector256.Create<float>(ups);
    }

    /// <summary>Adds the next samples, a multiple of <see cref="Stride"/>, at a level that moves evenly.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Add(Span<float> samples, float level, float slope)
    {
        // Held in local variables, or else this takes twice as long.
        var (x, y, turnX, turnY) = (across, up, Vector256.Create(turnAcross), Vector256.Create(turnUp));
        var levels = Vector256.Create(level) + (Vector256.CreateSequence(0f, 1f) * slope);
        var rise = Vector256.Create(slope * Stride);

        foreach (ref var stride in MemoryMarshal.Cast<float, Vector256<float>>(samples))
        {
            stride += levels * y;
            levels += rise;
            var turned = (x * turnX) - (y * turnY);
            y = (x * turnY) + (y * turnX);
            x = turned;
        }

        (across, up) = (x, y);
        secondsLeft -= (double)samples.Length / Waveform.Rate;
    }
}
