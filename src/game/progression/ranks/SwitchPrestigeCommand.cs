using Contexts.Commands;
using Contexts.Injection;
using Engine;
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
public sealed class SwitchPrestigeCommand : Command
{
    /// <summary>The first rank that is reached with a chest.</summary>
    private const int FirstChest = 2;

    [Inject]
    public IMiningPlayerModel PlayerModel { get; set; } = null!;

    [Inject]
    public SaveService SaveService { get; set; } = null!;

    [Inject]
    public CloseWindowSignal CloseWindowSignal { get; set; } = null!;

    [Inject]
    public ChestRewardCollectionModel Chests { get; set; } = null!;

    [Inject]
    public IMiningRewardService RewardService { get; set; } = null!;

    [Inject]
    public EnvironmentModel EnvironmentModel { get; set; } = null!;

    [Inject]
    public TiersModel TiersModel { get; set; } = null!;

    [Inject]
    public GameFlowModel GameFlowModel { get; set; } = null!;

    [Inject]
    public ITriggerService TriggerService { get; set; } = null!;

    [Inject]
    public IPrestigeService PrestigeService { get; set; } = null!;

    [Inject]
    public PrestigeSwitchedSignal PrestigeSwitchedSignal { get; set; } = null!;

    public static bool BringsChest(int rank) => rank >= FirstChest;

    public override void Execute()
    {
        var isDue = PlayerModel.Progress >= 1;

        // Tutorials and boosters wait until the player has closed his chest.
        Chests.IsRewardingNow = isDue && BringsChest(PlayerModel.Level + 1);
        CloseWindowSignal.Dispatch(WindowLayers.All);

        if (isDue)
        {
            SaveService.SaveTogether(BeginNextRank);
        }

        PrestigeSwitchedSignal.Dispatch();
    }

    private void BeginNextRank()
    {
        PlayerModel.LevelUp();
        EmptySite();
        RestartVehicle();
        SessionEventManager.OnEvent("prestige_achieved", new Dictionary<string, object>
        {
            ["prestige"] = PlayerModel.Level,
            ["is_spender"] = Payer.PurchaseCount > 0,
        });

        // The missions of the new rank must not count what was earned at the old one.
        EnvironmentModel.Update.Raise(UnitModel.NewLevel);
        BringChest();
        PrestigeService.RecreateMissionsForLevel();
    }

    private void EmptySite()
    {
        RewardService.SetCoins(RankStart.FirstCoins, refreshUi: true);

        foreach (var unit in EnvironmentModel.GetRegister(UnitModelVariations.Upgradable).Values)
        {
            unit.Level = unit.InitialLevel;
        }

        SwitchPrestigeModel.Restart();
        Host.Current.Preferences.Delete("UpgradedStaff");
        TiersModel.ResetTierLevels();
        StaffHeadOffice.UpdateAnalyticEvent.Raise();
    }

    /// <summary>A mine that the player owns has one vehicle of each kind from the start.</summary>
    private void RestartVehicle()
    {
        foreach (var type in GameFlowModel.GetOwnVehicles())
        {
            if (EnvironmentModel.GetUnitModel(type) is { Level: 0 } vehicles)
            {
                vehicles.Buy(spendMoney: false);
            }
        }
    }

    private void BringChest()
    {
        if (BringsChest(PlayerModel.Level))
        {
            RewardService.AddReward(new AnimatedChestReward(ChestTypes.Prestige), resolve: true, showSfx: true);
            SessionEventManager.OnEvent("prestige_reward", new Dictionary<string, object> { ["prestige"] = PlayerModel.Level });
        }
        else
        {
            TriggerService.Track(TriggerType.Trigger, nameof(MissionTriggerKey.OpenPrestige));
        }
    }
}
