namespace Shaftwell.Rewards;

/// <summary>Pays coins, gems and tokens.</summary>
public abstract class CurrencyHandlerBase<T> : RewardHandler<T>
    where T : CurrencyReward
{
    [Inject] public IMiningRewardService RewardService { get; set; } = null!;

    public override void Execute(bool showSfx)
    {
        if (!RewardService.AddCurrency(Reward))
        {
            // Nothing may be shown of what was not paid, now or later.
            Reward.RefreshTypeUi = RefreshType.None;
            return;
        }

        ShowAnimation(showSfx);
    }
}

public sealed class CurrencyRewardHandler : CurrencyHandlerBase<CurrencyReward>;

public sealed class CurrencyTetrisBagHandler : CurrencyHandlerBase<CurrencyRewardTetrisBag>;
