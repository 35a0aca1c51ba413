namespace Shaftwell.Production;

/// <summary>How the levels of a unit are divided among its tiers. Tiers count from 1.</summary>
public sealed class UnitTiers
{
    /// <summary>For a unit whose configuration names none.</summary>
    private static readonly int[] Default = [25, 25, 25, 25];

    private readonly IReadOnlyList<int> levels;

    /// <param name="levels">The number of levels of each tier, from its configuration.</param>
    public UnitTiers(IReadOnlyList<int> levels) => this.levels = levels.Any(count => count != 0) ? levels : Default;

    public int Count => levels.Count;

    /// <summary>The number of levels of a tier; below 1 it has none of its own.</summary>
    public int LevelsOf(int tier) => levels[tier - 1];

    /// <summary>The first level of a tier.</summary>
    public int StartOf(int tier)
    {
        var start = 0;

        for (var i = 0; i < tier - 1 && i < levels.Count; i++)
        {
            start += Math.Max(levels[i], 0);
        }

        return start;
    }

    /// <summary>The tier of each level, from level 0 on.</summary>
    public IEnumerable<int> TierOfEachLevel()
    {
        var steps = levels.Sum(Math.Abs);
        var tier = 1;
        var tierStart = 0;

        for (var step = 0; step < steps; step++)
        {
            var count = LevelsOf(Math.Min(tier, Count));

            // A tier of negative length leaves its levels, but one, to the next.
            if (count < 0)
            {
                tier++;
                tierStart -= count;
                continue;
            }

            if (step >= tierStart + count)
            {
                tierStart += count;
                tier++;
            }

            yield return Math.Min(tier, Count);
        }
    }
}
