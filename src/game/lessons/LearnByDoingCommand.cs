using Contexts.Commands;
using Shaftwell.Boosters;
using Shaftwell.Core;
using Shaftwell.Production;
using Shaftwell.Progression;
using Shaftwell.Returning;
using Shaftwell.Rewards;
using Shaftwell.Statistics;
using Shaftwell.Ui;

namespace Shaftwell.Lessons;

/// <summary>Whoever does by himself what a lesson teaches needs no lesson: from then on it counts as done.</summary>
public sealed class LearnByDoingCommand(
    ITutorialService tutorialService,
    PrestigeService missions,
    TiersModel tiers,
    ChestRewardCollectionModel chests,
    IStaffCollectionModel managers,
    GuestOffer guests,
    HandleOpenWindowSignal windowOpened)
    : Command
{
    /// <summary>What teaches as much as the guide would, by the name under which missions hear of it, or by that of the window.</summary>
    private static readonly Dictionary<string, string> Lessons = new()
    {
        [nameof(UpgradeGroups.Exchange)] = ShaftwellTutorials.Exchange,
        [nameof(MissionTriggerKey.FastForward)] = ShaftwellTutorials.Gems,
        [nameof(MissionTriggerKey.DailyBonus)] = ShaftwellTutorials.DailyBonus,
        [nameof(StatisticsWindowView)] = ShaftwellTutorials.StatisticPanel,
        [nameof(PrestigeBoosterWindow)] = ShaftwellTutorials.PrestigeUpgrade,
    };

    public override void Execute()
    {
        missions.Tracked.Add(LearnFrom);
        windowOpened.Add(window => LearnFrom(window.GetType().Name));
        guests.Paid.Add(_ => Learn(ShaftwellTutorials.VipBonus));
        tiers.OnTierLevelChange.Add(building =>
        {
            // A new rank takes them all back to the first.
            if (tiers.GetTierLevel(building) > 1)
            {
                Learn(ShaftwellTutorials.Tiers);
            }
        });
        StaffHeadOffice.UpgradeStaffEvent.Add(() =>
        {
            Learn(ShaftwellTutorials.Tokens);
            LearnAboutManagers();
        });
    }

    private void LearnFrom(string deed)
    {
        if (Lessons.TryGetValue(deed, out var lesson))
        {
            Learn(lesson);
        }
        else if (deed == nameof(MissionTriggerKey.OpenChest))
        {
            LearnAboutManagers();
        }
    }

    /// <summary>
    /// By a chest of the shop and some training. Those whom a new rank brings can be trained before he has opened one. Whom he has met in the
    /// chest of the lesson he would not find there again, so that is enough for it.
    /// </summary>
    private void LearnAboutManagers()
    {
        if (tutorialService.CurrentTutorialId == ShaftwellTutorials.Gacha)
        {
            GachaTutorialScript.Keep();
            Learn(ShaftwellTutorials.Gacha);
        }
        else if (chests.GetChestIndex(ChestTypes.Free) > 0 && managers.StaffList.Exists(static manager => manager.Level > 1))
        {
            Learn(ShaftwellTutorials.Gacha);
        }
    }

    /// <summary>One that runs goes on to its end. What he has done in it is kept from now on, and not asked of him again.</summary>
    private void Learn(string lesson) => tutorialService.SetTutorialAsDone(lesson);
}
