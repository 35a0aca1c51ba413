using Contexts.Commands;
using Contexts.Injection;

namespace Shaftwell.Rewards;

/// <summary>Takes the chest or its price, and gives the player what is in it.</summary>
public sealed class ChestOpenCommand : Command
{
    [Inject]
    public ChestItem ChestItem { get; set; } = null!;

    [Inject]
    public IMiningRewardService RewardService { get; set; } = null!;

    public override void Execute()
    {
        var chest = ChestItem.ChestType;
        var isPaid = chest == ChestTypes.Free
            ? ChestItem.SpendItemAmount(1)
            : RewardService.TryWithdrawHC(ChestItem.Cost, RewardCategory.Gacha, chest);

        if (isPaid)
        {
            RewardService.AddReward(new AnimatedChestReward(chest), resolve: true, showSfx: true);
        }
    }
}
