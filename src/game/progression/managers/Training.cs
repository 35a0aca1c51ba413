using Shaftwell.Core;
using Shaftwell.Production;
using Shaftwell.Rewards;

namespace Shaftwell.Progression;

/// <summary>Trains managers for the player's tokens, and sends them to work or home.</summary>
public sealed class Training(
    IStaffCollectionModel staff,
    IStaffMissionModel counters,
    ManagersUpgradeService prices,
    IMiningRewardService wallet,
    IMiningPlayerModel player)
{
    /// <summary>Lets a manager rise who has the cards for it. The wallet says so if there are too few tokens.</summary>
    public bool TryRaise(PersonModel manager)
    {
        var price = prices.GetUpgradeCost(manager.Rarity, manager.Level);

        if (!wallet.TryWithdrawPrestigeCurrency(price))
        {
            return false;
        }

        staff.UpgradeStaff(manager);
        staff.AutoAssignStaff(manager.Id);
        counters.UpgradedStaff++;
        SessionEventManager.OnEvent("gacha_upgrade", new Dictionary<string, object>
        {
            ["manager"] = manager.Id,
            ["manager_level"] = manager.Level,
            ["pc_spent"] = price,
            ["balance_pc"] = player.PrestigeCurrency,
        });
        return true;
    }

    /// <summary>Sends him to work, or home.</summary>
    public void ChangeWork(PersonModel manager)
    {
        if (manager.Assign)
        {
            staff.SetStaffAssign(manager, false);
        }
        else
        {
            staff.AssignStaff(manager);
        }
    }
}
