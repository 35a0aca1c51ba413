namespace Shaftwell.Rewards;

/// <summary>Grants one part after the other.</summary>
public sealed class ComboRewardHandler : RewardHandler<ComboReward>
{
    [Inject] public IMiningRewardService RewardService { get; set; } = null!;

    public override void Execute(bool showSfx)
    {
        foreach (var part in Reward.Subtype)
        {
            RewardService.AddReward(part, resolve: false, showSfx: true);
        }
    }
}
