namespace Shaftwell.Production;

public sealed class EmeraldFactoryStats() : GemRefinery(Line.Emerald)
{
    private const double BatchesPerSecond = 0.14;

    public Event EmeraldsAddedAction => GemsAdded;

    public Event CraneStart { get; } = new();

    public Event CraneStop { get; } = new();

    /// <summary>Four wagons of the train will be loaded.</summary>
    public Event SpawnVagons { get; } = new();

    protected override GemBatch DescribeBatch() => new()
    {
        Ore = 1 / BatchesPerSecond,
        Credited = new(From: 13, Count: 4, Every: 1.6),
        Cues = [(0, _ => CraneStart.Raise()), (4, _ => CraneStop.Raise()), (6, _ => SpawnVagons.Raise())],
    };
}
