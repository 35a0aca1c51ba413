using Shaftwell.Production;

namespace Shaftwell.Rewards;

/// <summary>Gives a manager his cards. The first ones hire him.</summary>
public sealed class ManagerCardsRewardHandler : RewardHandler<ManagerCardsReward>
{
    [Inject] public IMiningRewardService RewardService { get; set; } = null!;
    [Inject] public IStaffCollectionModel StaffCollectionModel { get; set; } = null!;
    [Inject] public IStaffMissionModel StaffMissionModel { get; set; } = null!;
    [Inject] public StaffMissionsService StaffMissionsService { get; set; } = null!;

    public override void Execute(bool showSfx)
    {
        if (Reward.Manager is not { } manager)
        {
            // Whoever grants cards without asking who gets them shall not lose them.
            RewardService.AddReward(Reward, resolve: true, showSfx);
            return;
        }

        var cards = (int)Reward.Quantity;
        manager.CardsCurrent += cards;
        manager.LevelUpStaff();
        StaffCollectionModel.AutoAssignStaff(manager.Id);
        StaffMissionModel.TotalCardsStaffAmount += cards;
        StaffMissionsService.Update.Raise("cards");
        StaffHeadOffice.UpdateEvent.Raise();
    }
}
