using Contexts.Commands;
using Shaftwell.Core;
using Shaftwell.Production;
using Shaftwell.Rewards;
using Shaftwell.Ui;
using Wicker.Models;

namespace Shaftwell.Progression;

/// <summary>
/// The rank-up. Coins, upgrades, tiers and vehicles begin anew; mines, managers, gems and tokens stay. It happens
/// within one call and is kept as a whole: nobody ever finds himself between two ranks.
/// </summary>
public sealed class SwitchPrestigeCommand(
    IMiningPlayerModel playerModel,
    SaveService saveService,
    CloseWindowSignal closeWindowSignal,
    ChestRewardCollectionModel chests,
    IMiningRewardService rewardService,
    EnvironmentModel environmentModel,
    TiersModel tiersModel,
    GameFlowModel gameFlowModel,
    ITriggerService triggerService,
    IPrestigeService prestigeService,
    PrestigeSwitchedSignal prestigeSwitchedSignal)
    : Command
{
    /// <summary>The first rank that is reached with a chest.</summary>
    private const int FirstChest = 2;

    public static bool BringsChest(int rank) => rank >= FirstChest;

    public override void Execute()
    {
        var isDue = playerModel.Progress >= 1;

        // Tutorials and boosters wait until the player has closed his chest.
        chests.IsRewardingNow = isDue && BringsChest(playerModel.Level + 1);
        closeWindowSignal.Dispatch(WindowLayers.All);

        if (isDue)
        {
            BeginNextRank();
            saveService.ForceSave();
        }

        prestigeSwitchedSignal.Dispatch();
    }

    private void BeginNextRank()
    {
        playerModel.LevelUp();
        EmptySite();
        RestartVehicle();
        SessionEventManager.OnEvent("prestige_achieved", new Dictionary<string, object>
        {
            ["prestige"] = playerModel.Level,
            ["is_spender"] = Payer.HasPaid,
        });

        // The missions of the new rank must not count what was earned at the old one.
        environmentModel.Update.Raise(UnitModel.NewLevel);
        BringChest();
        prestigeService.RecreateMissionsForLevel();
    }

    private void EmptySite()
    {
        rewardService.SetCoins(RankStart.FirstCoins, refreshUi: true);

        foreach (var unit in environmentModel.GetRegister(UnitModelVariations.Upgradable).Values)
        {
            unit.Level = unit.InitialLevel;
        }

        SwitchPrestigeModel.Restart();
        Host.Current.Preferences.Delete("UpgradedStaff");
        tiersModel.ResetTierLevels();
        StaffHeadOffice.UpdateAnalyticEvent.Raise();
    }

    /// <summary>A mine that the player owns has one vehicle of each kind from the start.</summary>
    private void RestartVehicle() => environmentModel.BringFirst(gameFlowModel.GetOwnVehicles());

    private void BringChest()
    {
        if (BringsChest(playerModel.Level))
        {
            rewardService.AddReward(new AnimatedChestReward(ChestTypes.Prestige), resolve: true, showSfx: true);
            SessionEventManager.OnEvent("prestige_reward", new Dictionary<string, object> { ["prestige"] = playerModel.Level });
        }
        else
        {
            triggerService.Track(TriggerType.Trigger, nameof(MissionTriggerKey.OpenPrestige));
        }
    }
}
