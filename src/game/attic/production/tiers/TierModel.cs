namespace Shaftwell.Attic;

/// <summary>One tier of a building, with the units that grow in it.</summary>
/// <param name="Level">Its number, from 1.</param>
public sealed record TierModel(int Level)
{
    public List<UnitProgressModel> Models { get; } = [];

    /// <summary>How much of it is bought, from 0 to 1.</summary>
    public float Progress => (float)Models.Sum(static unit => unit.DownRange) / Models.Sum(static unit => unit.Count);
}
