using Shaftwell.Ui;

namespace Shaftwell.Rewards;

/// <summary>What a reward looks like on its card.</summary>
internal sealed class RewardPicture : CardPicture
{
    /// <param name="reward">What is shown.</param>
    /// <param name="tone">The colour of the card around it.</param>
    public RewardPicture(RewardUnitBase reward, Tone tone) =>
        Show(RewardLook.Of(reward).Picture, tone, reward is ManagerCardsReward { Manager: not null } ? Kind.Face : Kind.Thing);
}
