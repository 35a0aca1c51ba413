namespace Shaftwell.Production;

/// <summary>What a gem refinery does with one batch of ore, and how many seconds after its beginning.</summary>
public sealed class GemBatch
{
    /// <summary>
    /// How much ore a batch takes, counted in seconds of the refinery's speed: no fewer than pass until the next batch.
    /// </summary>
    public required double Ore { get; init; }

    /// <summary>How the ore leaves the store.</summary>
    public Portions Taken { get; init; } = new(0, Count: 1, Every: 0);

    /// <summary>How the gems come into theirs.</summary>
    public required Portions Credited { get; init; }

    /// <summary>What else happens, mostly for those who look on. Each is told the ore of the batch.</summary>
    public IReadOnlyList<(double Second, Action<double> Act)> Cues { get; init; } = [];

    /// <summary>A batch comes and goes in equal parts.</summary>
    public readonly record struct Portions(double From, int Count, double Every)
    {
        public IEnumerable<double> Seconds
        {
            get
            {
                var (from, _, every) = this;
                return Enumerable.Range(0, Count).Select(i => from + (i * every));
            }
        }
    }
}
