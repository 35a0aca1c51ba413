using Shaftwell.Attic;
using Shaftwell.Boosters;
using Shaftwell.Cheats;
using Shaftwell.Core;
using Shaftwell.Hud;
using Shaftwell.Production;
using Shaftwell.Progression;
using Shaftwell.Returning;
using Shaftwell.Rewards;
using Shaftwell.Scene;
using Shaftwell.Services;
using Shaftwell.Settings;
using Shaftwell.Shop;
using Shaftwell.Statistics;
using Shaftwell.Tutorial;
using Shaftwell.Ui;
using Shaftwell.Vehicles;
using Wicker.Models;
using Wicker.Services;

namespace Shaftwell;

public sealed partial class GameContext
{
    /// <summary>What can be asked for first: store, wallet and configuration.</summary>
    private void BindStore(Platform platform)
    {
        Injector.Bind<IGeneralConfig>().To<GeneralConfig>();
        Injector.Bind<IAppStore>().ToNew(platform.Store);
        Injector.Bind<IPurchaseProcessor>().To<PurchaseProcessor>();
        Injector.Bind<IDefaultConfigManager>().To<DefaultConfigManager>();
        Injector.Bind<ShopCatalog>();
        Injector.Bind<IAPService>();
        Injector.Bind<StoreRewards>();
        Injector.Bind<PurchaseReports>();
        Injector.Bind<RewardService, IRewardService, IMiningRewardService>();
        Injector.Bind<StatisticAlertService, IStatisticAlertServiceTools>();
        Injector.Bind<IAPAnalyticsService>();
        Injector.Bind<EconomyAnalyticsService>();
        Injector.Bind<OffersAnalyticsService>();
        Injector.Bind<ITimeService>().To<TimeService>();
        Injector.Bind<IAssetService>().To<AssetService>();
        Injector.Bind<IMiningWindowService>().To<WindowService>();
        Injector.Bind<WindowBook>().ToValue(Windows);
        Injector.Bind<CheatsModel>();
        Injector.Bind<ICheatService>().To<ExtendedCheatService>();
        Injector.Bind<IRemoteConfig>().To<SDKBundleRemoteConfig>();
    }

    private void BindServices(Platform platform)
    {
        Injector.Bind<PrestigeService, ITriggerService, IPrestigeService>();
        Injector.Bind<SaveService>();
        Injector.Bind<IBoostersService, BoostersService>().To<MiningBoostersService>();
        Injector.Bind<PushNotificationService>().To<AndroidPushNotificationService>();
        Injector.Bind<VIPBonusService>();
        Injector.Bind<GuestInvitation>();
        Injector.Bind<GuestOffer>();
        Injector.Bind<VIPBonusAnalytics>();
        Injector.Bind<SDKBundleService>();
        Injector.Bind<SDKBundleManager>();
        Injector.Bind<AdsHandler>().ToNew(platform.Videos);
        Injector.Bind<GDPRManager>();
        Injector.Bind<IPGeolocationRequest>();
        Injector.Bind<IDFATrackingManager>();
        Injector.Bind<SettingsConfig>();
        Injector.Bind<GameFlowModel>();
        Injector.Bind<TierHardlockModel>();
        Injector.Bind<CoroutineProvider>();
        Injector.Bind<OfflineService>();
        Injector.Bind<AppEventsProvider>();
        Injector.Bind<StaffService>();
        Injector.Bind<StaffSettingsService>();
        Injector.Bind<StaffMissionsService>();
        Injector.Bind<StaffRemoteConfigService>();
        Injector.Bind<LocalizationService>();
        Injector.Bind<AverageFPSTool>();
        Injector.Bind<EnvironmentModel>();
        Injector.Bind<DynamicEnvironmentModel, ISeasonService>();
        Injector.Bind<Unveiling>();
        Injector.Bind<Premiere>();
        Injector.Bind<RateUsService>();
        Injector.Bind<RateUsReply>();
        Injector.Bind<QuietMoment>();
        Injector.Bind<IHUDService>().To<HUDService>();
        Injector.Bind<TutorialConfig, ITutorialConfig>();
        Injector.Bind<TutorialService, ITutorialService>();
        Injector.Bind<PlayTime>();
        Injector.Bind<TutorialModel>();
        Injector.Bind<SkinPackService, ISkinPackService>();
    }

    private void BindAttic()
    {
        Injector.Bind<RentModel>();
        Injector.Bind<RentService>();
        Injector.Bind<CameraSurfingService>();
    }

    private void BindModels()
    {
        Injector.Bind<SkinPackModel>();
        Injector.Bind<LevelProvider>();
        Injector.Bind<IMiningPlayerModel, IPlayerModel>().To<MiningPlayerModel>();
        Injector.Bind<IGameShopModel, IShop>().To<GameShopModel>();
        Injector.Bind<IFastForward>().To<FastForwardModel>();
        Injector.Bind<IStaffCollectionModel>().To<StaffCollectionModel>();
        Injector.Bind<IStaffSettingsModel>().To<StaffSettingsModel>();
        Injector.Bind<IStaffMissionModel>().To<StaffMissionModel>();
        Injector.Bind<ILocalizationModel>().To<LocalizationModel>();
        Injector.Bind<UserReportModel>();
        Injector.Bind<DailyBonusModel>();
        Injector.Bind<QualityAdaptationModel>();
        Injector.Bind<IDaysCalculator>().To<DaysCalculator>();
        Injector.Bind<SoftCurrencyIncomeModel>();
        Injector.Bind<Assortment>();
        Injector.Bind<Advice>();
        Injector.Bind<ProductionStatisticModel>();
        Injector.Bind<WelcomeBonusService>();
        Injector.Bind<WelcomeBonusModel>();
        Injector.Bind<ChestRewardCollectionModel, IRewarding>();
        Injector.Bind<PrestigeRewardConfig>();
        Injector.Bind<CardsConversionModel>();
        Injector.Bind<TetrisBagsModel>();
        Injector.Bind<TiersModel>();
        Injector.Bind<TiersAnalyticsService>();
        Injector.Bind<StatisticAnalyticsService>();
        Injector.Bind<SkinPackOfferCalendar>();
        Injector.Bind<TimerService>();
        Injector.Bind<ExchangeModel>();
        Injector.Bind<AppStateModel>();
        Injector.Bind<Gates>();
        Injector.Bind<MissionsConfigModel>();
        Injector.Bind<MissionsCollectionModel>();
        Injector.Bind<MissionSources>();
        Injector.Bind<MissionWays>();
        Injector.Bind<InventoryConfig>();
        Injector.Bind<IInventory>().To<Inventory>();
        Injector.Bind<InventoryItemDetectorService>();
        Injector.Bind<RankUpReminderConfigModel>();
        Injector.Bind<IRankUpReminderService, RankUpReminderService>().To<RankUpReminderService>();
        Injector.Bind<DailyBonusConfigRaw>();
        Injector.Bind<RewardItemModel>();
        Injector.Bind<MailSupportModel>();
        Injector.Bind<MailSupportService>();
        Injector.Bind<PrestigeUnlocksModel>();
        Injector.Bind<RankStart>();
        Injector.Bind<PrestigeMapModel>();
        Injector.Bind<OffersCalendarModel>();
        Injector.Bind<OffersBundleModel>();
        Injector.Bind<OffersModel>();
        Injector.Bind<OffersService>();
        Injector.Bind<OfferTimerService>();
        Injector.Bind<RenewableService>();
        Injector.Bind<ManagersUpgradeService>();
        Injector.Bind<ManagersUpgradeCostConfig>();
        Injector.Bind<ISkinPackAnalytics>().To<SkinPackAnalyticsService>();
        Injector.Bind<ImitativeModelsMakerService>();
        Injector.Bind<PrestigeBoostersService>();
        Injector.Bind<IncomeMultiplierRVBonusService>();
        Injector.Bind<MiningBoosterServiceTimersControlService>();
        Injector.Bind<PowerfulVehiclesRvBonusService, IPowerfulVehicles>();
        Injector.Bind<UpgradesSaleRvBonusService>();
    }
}
