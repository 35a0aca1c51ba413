namespace Shaftwell.Rewards;

/// <summary>Decides each part of a reward, and pays coins that come in several parts as one.</summary>
public abstract class ComboRewardResolverBase<T> : RewardResolver<T>
    where T : ComboReward
{
    [Inject] public IMiningRewardService RewardService { get; set; } = null!;

    protected ComboReward Execute(IEnumerable<RewardUnitBase> rewardsInput)
    {
        List<RewardUnitBase> parts =
        [
            .. rewardsInput.Select(RewardService.ResolveReward)
                .SelectMany(reward => reward is ComboReward combo ? combo.Subtype : [reward]),
        ];

        MergeCoins(parts);
        return new ComboReward(parts);
    }

    private static void MergeCoins(List<RewardUnitBase> parts)
    {
        CurrencyReward[] coins =
            [.. parts.OfType<CurrencyReward>().Where(reward => reward.Subtype == CurrencyType.Soft)];

        if (coins.Length < 2)
        {
            return;
        }

        parts[parts.IndexOf(coins[0])] = new CurrencyReward(
            coins.Sum(reward => reward.Quantity),
            CurrencyType.Soft,
            coins[0].AnalyticInfo);
        parts.RemoveAll(coins.Contains);
    }
}

public sealed class ComboRewardResolver : ComboRewardResolverBase<ComboReward>
{
    protected override RewardUnitBase Resolve(ComboReward reward) => Execute(reward.Subtype);
}
