namespace Shaftwell.Production;

public sealed class RubyFactoryStats() : GemRefinery(Line.Ruby)
{
    private const double BatchesPerSecond = 0.75;

    public Event RubiesAddedAction => GemsAdded;

    /// <summary>A ruby sets out on its way through the hall.</summary>
    public Event Spawn { get; } = new();

    protected override GemBatch DescribeBatch() => new()
    {
        Ore = 1 / BatchesPerSecond,
        Credited = new(From: 9, Count: 3, Every: 1),
        Cues = [(0, _ => Spawn.Raise())],
    };
}
