using Contexts.Injection;

namespace Wicker.Models;

/// <summary>Knows how much experience each level takes.</summary>
public class LevelProvider : Model
{
    private const int BuiltInLevels = 201;

    private readonly List<LevelRange> ranges = [];

    [PostConstruct]
    public void UseBuiltInTable()
    {
        var levelPoints = new int[BuiltInLevels];
        levelPoints[0] = 100;

        for (var i = 1; i < levelPoints.Length; i++)
        {
            // Single precision on purpose, and it stays at the largest number once it gets there.
            var next = levelPoints[i - 1] * 2.2f;
            levelPoints[i] = next >= int.MaxValue ? int.MaxValue : (int)next;
        }

        Configure(levelPoints);
    }

    /// <summary>Takes the experience at which each level ends.</summary>
    public void Configure(IReadOnlyList<int> levelPoints)
    {
        ranges.Clear();

        for (var i = 0; i < levelPoints.Count; i++)
        {
            ranges.Add(new LevelRange(i, i == 0 ? 0 : levelPoints[i - 1], levelPoints[i]));
        }

        Update.Raise("configure");
    }

    public LevelRange? GetLevelRange(int level) => ranges.Find(range => range.Level == level);
}
