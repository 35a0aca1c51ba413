namespace Shaftwell.Rewards;

/// <summary>Takes the next chest out of its row and decides everything in it together.</summary>
public sealed class AnimatedChestRewardResolver : ComboRewardResolverBase<AnimatedChestReward>
{
    [Inject] public ChestRewardCollectionModel ChestRewardCollectionModel { get; set; } = null!;

    protected override RewardUnitBase Resolve(AnimatedChestReward reward)
    {
        var chest = reward.ChestType;

        if (reward.Subtype.Count > 0)
        {
            return Fill(chest, reward.Subtype, "");
        }

        var contents = ChestRewardCollectionModel.SelectRewards(chest);
        var detailedInfo = ChestRewardCollectionModel.ConstructDetailedInfo(chest);
        ChestRewardCollectionModel.LoopIncrementChestIndex(chest);
        return Fill(chest, contents, detailedInfo);
    }

    private AnimatedChestReward Fill(ChestTypes chest, IEnumerable<RewardUnitBase> contents, string detailedInfo)
    {
        var parts = Execute(contents).Subtype;

        foreach (var currency in parts.OfType<CurrencyReward>())
        {
            // The counter moves when the player sees the card.
            currency.RefreshTypeUi = RefreshType.Deferred;
        }

        return new AnimatedChestReward(chest, parts) { DetailedInfo = detailedInfo };
    }
}
