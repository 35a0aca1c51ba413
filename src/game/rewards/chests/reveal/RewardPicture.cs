using Shaftwell.Ui;

namespace Shaftwell.Rewards;

/// <summary>What a reward looks like on its card.</summary>
internal sealed class RewardPicture : CardPicture
{
    /// <param name="reward">What is shown.</param>
    /// <param name="tone">The colour of the card around it.</param>
    /// <param name="isHeap">Whether money lies there in a heap, for which a small card has no room.</param>
    public RewardPicture(RewardUnitBase reward, Tone tone, bool isHeap)
    {
        var look = RewardLook.Of(reward);

        if (isHeap && reward is CurrencyReward)
        {
            Show(look.Icon, tone, Kind.Heap);
        }
        else
        {
            Show(look.Picture, tone, reward is ManagerCardsReward { Manager: not null } ? Kind.Face : Kind.Thing);
        }
    }
}
