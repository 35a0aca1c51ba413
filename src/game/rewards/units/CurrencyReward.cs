namespace Shaftwell.Rewards;

public class CurrencyReward : RewardUnit<CurrencyType>
{
    public CurrencyReward(double quantity, CurrencyType currency, AnalyticInfo? analyticInfo = null)
        : base(quantity, currency) => AnalyticInfo = analyticInfo;
}
