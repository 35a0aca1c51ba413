using Contexts.Injection;
using Engine.Log;
using Shaftwell.Core;
using Shaftwell.Rewards;

namespace Shaftwell.Returning;

/// <summary>Makes the presents of all days.</summary>
public sealed class LoadDailyBonusConfigCommand() : LoadDocumentCommand<DailyBonusConfigRaw>("daily_bonus")
{
    [Inject]
    public RewardService RewardService { get; set; } = null!;

    [Inject]
    public DailyBonusModel DailyBonus { get; set; } = null!;

    protected override void Take(DailyBonusConfigRaw document)
    {
        foreach (var day in document.Rewards)
        {
            if (!RewardService.TryGenerateReward(day.Name, day.Subtype, day.Quantity, out var reward))
            {
                Journal.Error($"Can't generate reward {nameof(LoadDailyBonusConfigCommand)}");
                continue;
            }

            reward.RefreshTypeUi = RefreshType.Deferred;
            reward.AnalyticInfo = new AnalyticInfo(RewardCategory.dailyBonus, DailyBonus.DaysInRowForAnalitic);
            reward.AnimationId = RewardAnimationId.Single;
            DailyBonus.RewardsList.Add(reward);
        }
    }
}
