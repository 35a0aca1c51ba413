using Shaftwell.Core;
using Shaftwell.Production;
using Shaftwell.Rewards;

namespace Shaftwell.Progression;

/// <summary>Trains managers for the player's tokens, and sends them to work or home. The site hears what that is worth to it.</summary>
public sealed class Training(
    IStaffCollectionModel staff,
    IStaffSettingsModel settings,
    IStaffMissionModel counters,
    ManagersUpgradeService prices,
    IMiningRewardService wallet,
    IMiningPlayerModel player,
    EnvironmentModel units,
    SkillGainSignal skillGainSignal)
{
    /// <summary>Lets a manager rise who has the cards for it. The wallet says so if there are too few tokens.</summary>
    public bool TryRaise(PersonModel manager)
    {
        var price = prices.GetUpgradeCost(manager.Rarity, manager.Level);

        if (!wallet.TryWithdrawPrestigeCurrency(price))
        {
            return false;
        }

        ChangeSkill(manager, () =>
        {
            staff.UpgradeStaff(manager);

            if (settings.IsAutoAssign && !manager.Assign)
            {
                staff.AutoAssignStaff(manager.Id);
            }
        });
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
    public void ChangeWork(PersonModel manager) => ChangeSkill(manager, () =>
    {
        if (manager.Assign)
        {
            staff.SetStaffAssign(manager, false);
        }
        else
        {
            staff.AssignStaff(manager);
        }
    });

    /// <summary>Tells by how much his work is worth more after a change, if it shows on the site at all.</summary>
    private void ChangeSkill(PersonModel manager, Action change)
    {
        units.TryGetUnitModel(StaffEffects.FirstUnitOf(manager.Skill.Specialization), out var unit);
        var before = unit?.Ability ?? 0;
        change();

        if (unit != null)
        {
            // More gold from the ore means less ore for each bar.
            var isLessBetter = manager.GetCurrentSkillEffect(true) < 1;
            skillGainSignal.Dispatch(unit, isLessBetter ? before - unit.Ability : unit.Ability - before);
        }
    }
}
