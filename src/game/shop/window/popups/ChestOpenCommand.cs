using Contexts.Commands;
using Shaftwell.Rewards;

namespace Shaftwell.Shop;

/// <summary>Takes the chest or its price, and gives the player what is in it.</summary>
public sealed class ChestOpenCommand(ChestItem chestItem, IMiningRewardService rewardService) : Command
{
    public override void Execute()
    {
        var chest = chestItem.ChestType;
        var isPaid = chest == ChestTypes.Free
            ? chestItem.SpendItemAmount(1)
            : rewardService.TryWithdrawHC(chestItem.Cost, RewardCategory.Gacha, chest);

        if (isPaid)
        {
            rewardService.AddReward(new AnimatedChestReward(chest), resolve: true, showSfx: true);
        }
    }
}
