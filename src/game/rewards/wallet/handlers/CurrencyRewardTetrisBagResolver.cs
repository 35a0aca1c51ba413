using Shaftwell.Production;

namespace Shaftwell.Rewards;

/// <summary>Counts the coins of a chest by the income of the moment.</summary>
public sealed class CurrencyRewardTetrisBagResolver : RewardResolver<CurrencyRewardTetrisBag>
{
    [Inject] public SoftCurrencyIncomeModel IncomeModel { get; set; } = null!;

    protected override RewardUnitBase Resolve(CurrencyRewardTetrisBag reward) =>
        reward.RecalculateQuantity(IncomeModel.IncomePerMinute);
}
