using Engine;
using Engine.Scene;

namespace Wicker.Toolbox;

/// <summary>Tells how many frames a second there were in the last second. Put it into the scene to switch it on.</summary>
public sealed class Performance : Component, IUpdate
{
    private readonly Queue<double> frames = [];
    private double seconds;

    public int AverageFPS { get; private set; }

    public int HighestFPS { get; private set; }

    public int LowestFPS { get; private set; }

    public void Update()
    {
        double delta = Host.Current.Clock.UnscaledDelta;

        if (delta <= 0)
        {
            return;
        }

        frames.Enqueue(delta);
        seconds += delta;

        // A frame that took longer than that is all there was.
        while (seconds - frames.Peek() >= 1)
        {
            seconds -= frames.Dequeue();
        }

        AverageFPS = (int)Math.Round(frames.Count / seconds);
        HighestFPS = (int)Math.Round(1 / frames.Min());
        LowestFPS = (int)Math.Round(1 / frames.Max());
    }
}
