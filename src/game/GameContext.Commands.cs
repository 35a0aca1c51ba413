using Shaftwell.Attic;
using Shaftwell.Boosters;
using Shaftwell.Cheats;
using Shaftwell.Core;
using Shaftwell.Lessons;
using Shaftwell.Production;
using Shaftwell.Progression;
using Shaftwell.Returning;
using Shaftwell.Rewards;
using Shaftwell.Services;
using Shaftwell.Settings;
using Shaftwell.Shop;
using Shaftwell.Site;
using Shaftwell.Startup;
using Shaftwell.Tutorial;
using Shaftwell.Ui;
using Wicker.Payloads;

namespace Shaftwell;

public sealed partial class GameContext
{
    private void BindCommands()
    {
        Commands.On<ValidateUnitModelSignal>()
            .Do<ValidateModelCommand>()
            .Do<AddDescriptionCommand>()
            .Do<SetInitialUnitLevelsCommand>();
        Commands.On<SwitchPrestigeSignal>()
            .Do<SwitchPrestigeCommand>()
            .Do<CheckForTutorialsCommand>();
        BindStart();
        Commands.On<InitSignal>()
            .Do<TellOfOlderSaveCommand>()
            .Do<LearnByDoingCommand>();
        Commands.On<StartTutorialSignal>().Do<StartTutorialCommand>();
        Commands.On<FastForwardAnimationSignal>().Do<FastForwardAnimationCommand>();
        Commands.On<NotEnoughSignal>().Do<NotEnoughCommand>();
        Commands.On<ShowShopSignal>().Do<ShowShopCommand>();
        Commands.On<ChestOpenSignal>().Do<ChestOpenCommand>();
        Commands.On<SendSupportMailSignal>().Do<SubmitMailSupportCommand>();
    }

    /// <summary>The start-up. Each step may rely on everything that the steps before it have built.</summary>
    private void BindStart() =>
        Commands.On<StartSignal>().Announced()
            .Otherwise(StopStart)
            .Do<FixSessionCounterCommand>()
            .Do<InitSDKServiceCommand>()
            .Do<InitRemoteConfigCommand>() // holds the start-up for five seconds
            .Do<ExchangeLoadConfigCommand>()
            .Do<LoadIAPProductsCommand>()
            .Do<CheckBuyerCommand>()
            .Do<SetDefaultReminderCommand>()
            .Do<LoadConfigCommand>() // from here on there are units
            .Do<InitBoosterServiceCommand>()
            .Do<LoadRateUsConfigCommand>()
            .Do<LoadInventoryConfigCommand>()
            .Do<ValidateAppVersionCommand>() // ends the start-up of a version that is too old
            .Do<LoadRankUpReminderConfig>()
            .Do<LoadChestRewardsCommand>()
            .Do<LoadMissionsConfigCommand>()
            .Do<LoadRankUnlocksCommand>()
            .Do<LoadOfferConfigsCommand>()
            .Do<ConfigureLevelProviderCommand>()
            .Do<FlushIAPAnalyticsCommand>()
            .Do<MakeTiersModelCommand>()
            .Do<CreateStaffCollectionCommand>()
            .Do<LoadTiersConfigCommand>()
            .Do<LoadMailSupportConfigCommand>()
            .Do<MakeBuildingModelsCommand>()
            .Do<LoadPrestigeTutorialDataCommand>()
            .Do<LoadInventoryDataCommand>()
            .Do<LoadInventoryTutorialDataCommand>()
            .Do<LoadTimeDataCommand>()
            .Do<LoadTiersDataCommand>()
            .Do<LoadSaveCommand>() // from here on changes are written
            .Do<FixTiersCommand>()
            .Do<OldMissionsMigrationCommand>()
            .Do<LoadDailyBonusConfigCommand>()
            .Do<RestoreOldPlayerDataCommand>()
            .Do<Loading90Command>()
            .Do<InitStaffCollectionCommand>()
            .Do<InitShopItemsCommand>()
            .Do<InitPrestigeBoostersCommand>()
            .Do<InitIncomeMultiplierRVBonusCommand>()
            .Do<InitPowerfulVehiclesRvBonusCommand>()
            .Do<InitUpgradesSaleRvBonusCommand>()
            .Do<FillPushNotificationsCommand>()
            .Do<VIPBonusInitializeCommand>()
            .Do<LoadCardsConversionConfigCommand>()
            .Do<LoadTutorialConfigCommand>()
            .Do<LoadRentModelCommand>()
            .Do<InitializeCheatsCommand>()
            .Do<LoadSkinPackConfigCommand>()
            .Do<StartAppCommand>() // everybody who waits for the game begins here
            .Do<StartPreviewCommand>()
            .Do<TrackTutorialsEventsCommand>()
            .Do<LoadTutorialModelCommand>()
            .Do<MigrateTutorialDataCommand>()
            .Do<LoadStaffUpgradeCostConfig>()
            .Do<CheckForTutorialsCommand>()
            .Do<DailyBonusCommand>()
            .Do<WelcomeBonusCommand>()
            .Do<InitEconomyAnalyticsCommand>()
            .Do<InitOfferCommand>();

    /// <summary>
    /// The player can only begin once more. If the start broke, his files may be the reason: the next one takes older ones, and
    /// this one writes no more. Once the game runs he plays on.
    /// </summary>
    private void StopStart(Exception? reason)
    {
        var state = Injector.Get<AppStateModel>();

        if (state.IsInitialized)
        {
            return;
        }

        state.HasStopped = true;

        if (reason != null && Host.Current.Files.GoBack())
        {
            TellOfOlderSaveCommand.Remember();
            Host.Current.Files.Close();
        }
    }
}
