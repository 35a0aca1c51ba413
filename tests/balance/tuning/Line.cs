using Shaftwell.Production;

namespace Balance.Tuning;

/// <summary>A production line beside the gold line.</summary>
/// <param name="Product">What it sells.</param>
/// <param name="Worth">What the exchange pays for one: more makes the line stronger.</param>
/// <param name="Price">The factor on all its prices: more makes each run start slower.</param>
public sealed record Line(ExchangeType Product, float Worth, double Price)
{
    public static readonly Line Gold = new(ExchangeType.Gold, 1, 1);
    public static readonly Line Diamond = new(ExchangeType.Diamond, 8, 10);
    public static readonly Line Ruby = new(ExchangeType.Ruby, 64, 90);
    public static readonly Line Emerald = new(ExchangeType.Emerald, 512, 800);

    public static readonly IReadOnlyList<Line> All = [Gold, Diamond, Ruby, Emerald];
}
