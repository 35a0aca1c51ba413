namespace Shaftwell.Rewards;

/// <summary>
/// Currency in a chest whose contents were laid down long before it is opened. Coins are a number of minutes of income,
/// so they are counted only then.
/// </summary>
/// <param name="currency">Coins or tokens; of anything else there is none.</param>
/// <param name="lowMultiplier">The least that it may be.</param>
/// <param name="highMultiplier">The most that it may be.</param>
/// <param name="analyticInfo">What the event log says of it.</param>
public sealed class CurrencyRewardTetrisBag(
    CurrencyType currency, float lowMultiplier, float highMultiplier, AnalyticInfo? analyticInfo)
    : CurrencyReward(0, currency, analyticInfo)
{
    /// <summary>The number of tokens, or of the minutes of income.</summary>
    public float Multiplier { get; } = currency switch
    {
        CurrencyType.Prestige => MathF.Round(Draw(lowMultiplier, highMultiplier)),
        CurrencyType.Soft => Draw(lowMultiplier, highMultiplier),
        _ => 0,
    };

    /// <summary>The least that the chest may hold, to be shown before it is opened.</summary>
    public float GetLowMultiplier() => lowMultiplier;

    /// <summary>The most that the chest may hold.</summary>
    public float GetHighMultiplier() => highMultiplier;

    public CurrencyRewardTetrisBag RecalculateQuantity(double incomePerMinute)
    {
        Quantity = Subtype == CurrencyType.Soft ? Multiplier * incomePerMinute : Multiplier;
        return this;
    }

    private static float Draw(float low, float high) => float.Lerp(low, high, Host.Current.Random.NextSingle());
}
