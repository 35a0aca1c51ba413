namespace Shaftwell.Rewards;

public class CurrencyReward(double quantity, CurrencyType currency, AnalyticInfo? analyticInfo = null)
    : RewardUnit<CurrencyType>(quantity, currency, analyticInfo);
