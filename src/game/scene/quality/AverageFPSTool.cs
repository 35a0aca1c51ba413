namespace Shaftwell.Scene;

/// <summary>Works out how many frames a second there were on average, over the last of them.</summary>
public sealed class AverageFPSTool
{
    private float[] samples = [];
    private int oldest;
    private int count;

    public float CurrentFps { get; private set; }

    /// <summary>Only asked now and then, so it is not kept.</summary>
    public float AvgFps => samples.Sum() / count;

    /// <summary>Forgets all frames.</summary>
    /// <param name="samples">How many are to count at least; it becomes a power of two.</param>
    public void ResizeSamplesBuffer(int samples)
    {
        this.samples = new float[BitOperations.RoundUpToPowerOf2((uint)samples)];
        (oldest, count) = (0, 0);
    }

    /// <param name="seconds">How long the frame really took.</param>
    public void TakeSample(float seconds)
    {
        CurrentFps = 1 / seconds;

        if (count < samples.Length)
        {
            samples[ToBufferIndex(count++)] = CurrentFps;
        }
        else
        {
            samples[oldest] = CurrentFps;
            oldest = ToBufferIndex(1);
        }
    }

    private int ToBufferIndex(int index) => (index + oldest) & (samples.Length - 1);
}
