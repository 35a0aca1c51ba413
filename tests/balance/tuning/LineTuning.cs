using Shaftwell.Production;

namespace Balance.Tuning;

/// <summary>How a production line stands beside the gold line.</summary>
/// <param name="Line">The line.</param>
/// <param name="Worth">What the exchange pays for one product: more makes the line stronger.</param>
/// <param name="Price">The factor on all its prices: more makes each run start slower.</param>
public sealed record LineTuning(Line Line, float Worth, double Price)
{
    public static readonly LineTuning Gold = new(Line.Gold, 1, 1);
    public static readonly LineTuning Diamond = new(Line.Diamond, 8, 10);
    public static readonly LineTuning Ruby = new(Line.Ruby, 64, 90);
    public static readonly LineTuning Emerald = new(Line.Emerald, 512, 800);

    public static readonly IReadOnlyList<LineTuning> All = [Gold, Diamond, Ruby, Emerald];
}
