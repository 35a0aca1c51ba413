namespace Shaftwell.Rewards;

/// <summary>Grants one part after the other.</summary>
public sealed class ComboRewardHandler : RewardHandler<ComboReward>
{
    [Inject] public IMiningRewardService RewardService { get; set; } = null!;

    protected override void Grant(ComboReward reward, bool showSfx)
    {
        foreach (var part in reward.Subtype)
        {
            RewardService.AddReward(part, resolve: false, showSfx: true);
        }
    }
}
