using Engine;

namespace Shaftwell.Rewards;

/// <summary>
/// Currency in a chest whose contents were laid down long before it is opened. Coins are a number of minutes of income,
/// so they are counted only then.
/// </summary>
public sealed class CurrencyRewardTetrisBag : CurrencyReward
{
    private readonly float lowMultiplier;
    private readonly float highMultiplier;

    public CurrencyRewardTetrisBag(
        CurrencyType currency,
        float lowMultiplier,
        float highMultiplier,
        AnalyticInfo? analyticInfo)
        : base(0, currency, analyticInfo)
    {
        switch (currency)
        {
            case CurrencyType.Prestige:
                this.lowMultiplier = lowMultiplier;
                this.highMultiplier = highMultiplier;
                Multiplier = MathF.Round(Draw(lowMultiplier, highMultiplier));
                break;
            case CurrencyType.Soft:
                Multiplier = Draw(lowMultiplier, highMultiplier);
                break;
        }
    }

    public float Multiplier { get; }

    /// <summary>The least that the chest may hold, to be shown before it is opened; tokens only.</summary>
    public float GetLowMultiplier() => lowMultiplier;

    /// <summary>The most that the chest may hold; tokens only.</summary>
    public float GetHighMultiplier() => highMultiplier;

    public CurrencyRewardTetrisBag RecalculateQuantity(double incomePerMinute)
    {
        Quantity = Subtype switch
        {
            CurrencyType.Prestige => Multiplier,
            CurrencyType.Soft => Multiplier * incomePerMinute,
            _ => Quantity,
        };

        return this;
    }

    private static float Draw(float low, float high) => float.Lerp(low, high, Host.Current.Random.NextSingle());
}
