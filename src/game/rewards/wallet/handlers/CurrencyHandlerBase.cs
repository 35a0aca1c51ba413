namespace Shaftwell.Rewards;

/// <summary>Pays coins, gems and tokens.</summary>
public abstract class CurrencyHandlerBase<T> : RewardHandler<T>
    where T : CurrencyReward
{
    [Inject] public IMiningRewardService RewardService { get; set; } = null!;

    protected override void Grant(T reward, bool showSfx)
    {
        if (!RewardService.AddCurrency(reward))
        {
            // Nothing may be shown of what was not paid, now or later.
            reward.RefreshTypeUi = RefreshType.None;
            return;
        }

        ShowAnimation(reward, showSfx);
    }
}

public sealed class CurrencyRewardHandler : CurrencyHandlerBase<CurrencyReward>;

public sealed class CurrencyTetrisBagHandler : CurrencyHandlerBase<CurrencyRewardTetrisBag>;
