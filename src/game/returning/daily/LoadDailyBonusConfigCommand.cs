using Shaftwell.Core;
using Shaftwell.Rewards;

namespace Shaftwell.Returning;

/// <summary>Makes the presents of all days.</summary>
public sealed class LoadDailyBonusConfigCommand(RewardService rewardService, DailyBonusModel dailyBonus)
    : LoadDocumentCommand<DailyBonusConfigRaw>("daily_bonus")
{
    protected override void Take(DailyBonusConfigRaw document)
    {
        foreach (var day in document.Rewards)
        {
            if (!rewardService.TryGenerateReward(day.Name, day.Subtype, day.Quantity, out var reward))
            {
                Journal.Error($"Can't generate reward {nameof(LoadDailyBonusConfigCommand)}");
                continue;
            }

            reward.RefreshTypeUi = RefreshType.Deferred;
            reward.AnalyticInfo = new AnalyticInfo(RewardCategory.dailyBonus, dailyBonus.DaysInRowForAnalitic);
            reward.AnimationId = RewardAnimationId.Single;
            dailyBonus.RewardsList.Add(reward);
        }
    }
}
