using Engine;
using Engine.Scene;

namespace Wicker.Toolbox;

/// <summary>Counts how many frames a second the last second had. Put it into the scene to switch it on.</summary>
public sealed class Performance : Component, IUpdate
{
    private readonly Queue<int> samples = [];

    public int AverageFPS { get; private set; }

    public int HighestFPS { get; private set; }

    public int LowestFPS { get; private set; }

    public void Update()
    {
        var delta = Host.Current.Clock.UnscaledDelta;

        if (delta <= 0)
        {
            return;
        }

        samples.Enqueue((int)(1 / delta));

        // As many as a second has at this speed.
        while (samples.Count > Math.Max(1, samples.Average()))
        {
            samples.Dequeue();
        }

        AverageFPS = (int)samples.Average();
        HighestFPS = samples.Max();
        LowestFPS = samples.Min();
    }
}
