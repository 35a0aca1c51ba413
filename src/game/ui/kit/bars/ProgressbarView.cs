using Engine.Motion;

namespace Shaftwell.Ui;

/// <summary>A bar that glides to each new value and says how far it has come.</summary>
public sealed class ProgressbarView : Bar
{
    private float progress;

    /// <summary>Seconds on the way to a new value.</summary>
    public double GlideDuration { get; init; } = 0.1;

    /// <summary>From 0 to 1. Unlike <see cref="Bar.Value"/> it is never seen to leap.</summary>
    public float Progress
    {
        get => progress;
        set
        {
            progress = Math.Clamp(value, 0, 1);
            this.Animate("progress", () => Value, shown => Value = shown, progress).Over(GlideDuration);
        }
    }

    /// <summary>Shows its value at once, since it tells of something else now.</summary>
    public void Complete()
    {
        this.StopAnimations();
        Value = progress;
    }
}
