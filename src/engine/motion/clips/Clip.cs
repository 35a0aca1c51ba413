namespace Engine.Motion;

/// <summary>A movement of a model: a function that puts its joints where they are at each second.</summary>
public sealed class Clip(string name, double duration, Action<float> pose)
{
    private readonly (double Second, string Name)[] moments = [];

    public string Name { get; } = name;

    /// <summary>Seconds at speed 1.</summary>
    public double Duration { get; } = duration;

    /// <summary>Clips on different layers play side by side.</summary>
    public int Layer { get; init; }

    public bool Repeats { get; init; }

    /// <summary>The signal that starts this clip. One without a signal plays from the beginning.</summary>
    public string? StartsOn { get; init; }

    /// <summary>What happens in it, by the second: whoever listens to the player hears the names in order.</summary>
    public IReadOnlyList<(double Second, string Name)> Moments
    {
        get => moments;
        init => moments = [.. value.OrderBy(moment => moment.Second)];
    }

    internal ReadOnlySpan<(double Second, string Name)> MomentsInOrder => moments;

    internal void Pose(double second) => pose((float)second);
}
