using Shaftwell.Ui;

namespace Shaftwell.Cheats;

/// <summary>
/// Tells in a corner how many frames the game draws a second, and how long the slowest of them took. It stays when the
/// cheat screen closes, and is hidden until a developer wants it.
/// </summary>
public sealed class PerformanceMonitor : CanvasLayer
{
    private const int InFrontOfCheats = 15001;

    public PerformanceMonitor()
        : base("Profiler")
    {
        Order = InFrontOfCheats;
        Active = false;
        IsInLayout = false;
        LetsTapsThrough = true;
        var chip = new Chip { Anchor = Anchor.BottomLeft, Offset = new Vector2(12), Height = 46 };
        chip.Add(new Watch(chip));
        Add(chip);
    }

    private sealed class Watch(Chip chip) : Component, IUpdate
    {
        private const double Pause = 0.5;

        private double begin;
        private double last;
        private double longest;
        private int frames;

        public void Update()
        {
            var now = Host.Current.Clock.RealTime;
            longest = Math.Max(longest, now - last);
            last = now;
            frames++;

            if (now - begin >= Pause)
            {
                chip.Text = $"{frames / (now - begin):0} fps · {longest * 1000:0} ms";
                Begin(now);
            }
        }

        protected override void SwitchedOn() => Begin(last = Host.Current.Clock.RealTime);

        private void Begin(double now) => (begin, longest, frames) = (now, 0, 0);
    }
}
