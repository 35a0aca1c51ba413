using Shaftwell.Production;

namespace Shaftwell.Rewards;

/// <summary>Gives a manager his cards. The first ones hire him.</summary>
public sealed class ManagerCardsRewardHandler : RewardHandler<ManagerCardsReward>
{
    [Inject] public IMiningRewardService RewardService { get; set; } = null!;
    [Inject] public IStaffCollectionModel StaffCollectionModel { get; set; } = null!;
    [Inject] public IStaffMissionModel StaffMissionModel { get; set; } = null!;

    protected override void Grant(ManagerCardsReward reward, bool showSfx)
    {
        if (reward.Manager is not { } manager)
        {
            // Whoever grants cards without asking who gets them shall not lose them.
            RewardService.AddReward(reward, resolve: true, showSfx);
            return;
        }

        var cards = (int)reward.Quantity;
        manager.CardsCurrent += cards;
        manager.LevelUpStaff();
        StaffCollectionModel.AutoAssignStaff(manager.Id);
        StaffMissionModel.TotalCardsStaffAmount += cards;
        StaffHeadOffice.UpdateEvent.Raise();
    }
}
