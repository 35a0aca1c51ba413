using Shaftwell.Production;

namespace Balance.Tuning;

/// <summary>How a production line stands beside the gold line.</summary>
/// <param name="Line">The line.</param>
/// <param name="Worth">What the exchange pays for one product: more makes the line stronger.</param>
/// <param name="Price">The factor on all its prices: more makes each run start slower.</param>
public sealed record LineTuning(Line Line, float Worth, double Price)
{
    public static readonly LineTuning Gold = new(Line.Gold, 1, 1)
    {
        Mine = new(0, 30e3, 1, 2, 4, 6),
        Refinery = new(0, 33e3, 1, 2, 4, 6),
    };

    public static readonly LineTuning Diamond = new(Line.Diamond, 32, 10)
    {
        Mine = new(100e3, 35e3, 5, 5, 5, 7),
        Refinery = new(0, 40e3, 5, 5, 5, 7),
    };

    public static readonly LineTuning Ruby = new(Line.Ruby, 64, 3000)
    {
        Mine = new(20e6, 5e6, 8, 8, 8, 9),
        Refinery = new(0, 5.5e6, 8, 8, 8, 9),
        Leftovers = 5e6,
    };

    public static readonly LineTuning Emerald = new(Line.Emerald, 512, 300e3)
    {
        Mine = new(2e9, 300e6, 11, 11, 11, 12),
        Refinery = new(0, 330e6, 11, 11, 11, 12),
        Leftovers = 2.5e9,
    };

    public static readonly IReadOnlyList<LineTuning> All = [Gold, Diamond, Ruby, Emerald];

    public required TierPlan Mine { get; init; }

    public required TierPlan Refinery { get; init; }

    /// <summary>The coins that each level adds to what its refinery sells beside the gems.</summary>
    public double Leftovers { get; init; }
}
