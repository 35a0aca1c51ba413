using Contexts.Injection;
using Engine.Log;

namespace Shaftwell.Rewards;

/// <summary>Pays coins, gems and tokens.</summary>
public abstract class CurrencyHandlerBase<T> : RewardHandler<T>
    where T : CurrencyReward
{
    [Inject]
    public IMiningRewardService RewardService { get; set; } = null!;

    public override void Execute(bool showSfx)
    {
        if (!Pay())
        {
            // Nothing may be shown of what was not paid, now or later.
            Reward.RefreshTypeUi = RefreshType.None;
            return;
        }

        ShowAnimation(showSfx);
    }

    private bool Pay()
    {
        var refreshUi = Reward.RefreshTypeUi == RefreshType.Instant;

        switch (Reward.Subtype)
        {
            case CurrencyType.Soft:
                RewardService.AddCoins(Reward.Quantity, Reward.AnalyticInfo, refreshUi);
                return true;
            case CurrencyType.Hard:
                return RewardService.AddHC(Reward.Quantity, Reward.AnalyticInfo, refreshUi);
            case CurrencyType.Prestige:
                RewardService.AddPrestigeCurrency(Reward.Quantity, Reward.AnalyticInfo, refreshUi);
                return true;
            default:
                Journal.Error($"{Reward.Subtype} sfx not found!");
                return false;
        }
    }
}

public sealed class CurrencyRewardHandler : CurrencyHandlerBase<CurrencyReward>;

public sealed class CurrencyTetrisBagHandler : CurrencyHandlerBase<CurrencyRewardTetrisBag>;
