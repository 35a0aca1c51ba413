namespace Engine.Sound;

/// <summary>A finished sound as a loudspeaker takes it.</summary>
/// <param name="Samples">16-bit samples; with two channels left and right take turns.</param>
/// <param name="Channels">1 or 2.</param>
public sealed record Waveform(short[] Samples, int Channels)
{
    /// <summary>Samples a second in each channel.</summary>
    public const int Rate = 44100;

    public double Seconds => (double)Samples.Length / Channels / Rate;
}
