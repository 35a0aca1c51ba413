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
using Shaftwell.Upgrades;
using Shaftwell.Vehicles;
using Wicker.Models;
using Wicker.Services;

namespace Shaftwell;

public sealed partial class GameContext
{
    /// <summary>Whatever can be asked for, room by room. Each is made when somebody asks for it.</summary>
    private void BindServices(Platform platform)
    {
        // framework
        Injector.Bind<CoroutineProvider>();
        Injector.Bind<AppEventsProvider>();
        Injector.Bind<LevelProvider>();

        // core
        Injector.Bind<IGeneralConfig>().To<GeneralConfig>();
        Injector.Bind<IDefaultConfigManager>().To<DefaultConfigManager>();
        Injector.Bind<ITimeService>().To<TimeService>();
        Injector.Bind<IRemoteConfig>().To<SDKBundleRemoteConfig>();
        Injector.Bind<SaveService>();
        Injector.Bind<SettingsConfig>();
        Injector.Bind<TutorialConfig, ITutorialConfig>();
        Injector.Bind<MainTutorial>();
        Injector.Bind<AppStateModel>();
        Injector.Bind<Gates>();

        // ui
        Injector.Bind<IMiningWindowService>().To<WindowService>();
        Injector.Bind<WindowBook>().ToValue(Windows);
        Injector.Bind<LocalizationService>();
        Injector.Bind<ILocalizationModel>().To<LocalizationModel>();
        Injector.Bind<UserReportModel>();
        Injector.Bind<MailSupportModel>();
        Injector.Bind<MailSupportService>();

        // production
        Injector.Bind<GameFlowModel>();
        Injector.Bind<TierHardlockModel>();
        Injector.Bind<StaffService>();
        Injector.Bind<StaffSettingsService>();
        Injector.Bind<StaffMissionsService>();
        Injector.Bind<StaffRemoteConfigService>();
        Injector.Bind<EnvironmentModel>();
        Injector.Bind<IMiningPlayerModel, IPlayerModel>().To<MiningPlayerModel>();
        Injector.Bind<IStaffCollectionModel>().To<StaffCollectionModel>();
        Injector.Bind<IStaffSettingsModel>().To<StaffSettingsModel>();
        Injector.Bind<IStaffMissionModel>().To<StaffMissionModel>();
        Injector.Bind<SoftCurrencyIncomeModel>();
        Injector.Bind<IManagerWorth>().To<ManagerWorth>();
        Injector.Bind<Savings>();
        Injector.Bind<Assortment>();
        Injector.Bind<Prospects>();
        Injector.Bind<Advice>();
        Injector.Bind<TiersModel>();
        Injector.Bind<TiersAnalyticsService>();
        Injector.Bind<ExchangeModel>();
        Injector.Bind<ManagersUpgradeService>();
        Injector.Bind<ImitativeModelsMakerService>();

        // scene
        Injector.Bind<AverageFPSTool>();
        Injector.Bind<DynamicEnvironmentModel, ISeasonService>();
        Injector.Bind<Unveiling>();
        Injector.Bind<Premiere>();
        Injector.Bind<SkinPackService, ISkinPackService>();
        Injector.Bind<SkinPackModel>();
        Injector.Bind<QualityAdaptationModel>();
        Injector.Bind<ISkinPackAnalytics>().To<SkinPackAnalyticsService>();

        // rewards
        Injector.Bind<RewardService, IRewardService, IMiningRewardService>();
        Injector.Bind<EconomyAnalyticsService>();
        Injector.Bind<IGameShopModel, IShop>().To<GameShopModel>();
        Injector.Bind<IFastForward>().To<FastForwardModel>();
        Injector.Bind<ChestRewardCollectionModel, IRewarding>();
        Injector.Bind<PrestigeRewardConfig>();
        Injector.Bind<CardsConversionModel>();
        Injector.Bind<TetrisBagsModel>();
        Injector.Bind<InventoryConfig>();
        Injector.Bind<IInventory>().To<Inventory>();
        Injector.Bind<InventoryItemDetectorService>();
        Injector.Bind<RewardItemModel>();

        // services
        Injector.Bind<PushNotificationService>().To<AndroidPushNotificationService>();
        Injector.Bind<SDKBundleService>();
        Injector.Bind<SDKBundleManager>();
        Injector.Bind<VideoSupply>();
        Injector.Bind<AdsHandler>().ToNew(platform.Videos);
        Injector.Bind<GDPRManager>();
        Injector.Bind<IPGeolocationRequest>();
        Injector.Bind<IDFATrackingManager>();

        // hud
        Injector.Bind<IHUDService>().To<HUDService>();
        Injector.Bind<Debuts>();

        // tutorial
        Injector.Bind<TutorialService, ITutorialService>();
        Injector.Bind<PlayTime>();
        Injector.Bind<PlayersHand>();
        Injector.Bind<TutorialModel>();

        // statistics
        Injector.Bind<StatisticAlertService, IStatisticAlertServiceTools>();
        Injector.Bind<ProductionStatisticModel>();
        Injector.Bind<StatisticAnalyticsService>();

        // returning
        Injector.Bind<VIPBonusService>();
        Injector.Bind<GuestInvitation>();
        Injector.Bind<GuestOffer>();
        Injector.Bind<VIPBonusAnalytics>();
        Injector.Bind<OfflineService>();
        Injector.Bind<DailyBonusModel>();
        Injector.Bind<IDaysCalculator>().To<DaysCalculator>();
        Injector.Bind<WelcomeBonusService>();
        Injector.Bind<WelcomeBonusModel>();

        // progression
        Injector.Bind<PrestigeService, ITriggerService, IPrestigeService>();
        Injector.Bind<MissionsConfigModel>();
        Injector.Bind<MissionsCollectionModel>();
        Injector.Bind<MissionSources>();
        Injector.Bind<MissionGoals, IGoals>();
        Injector.Bind<MissionWays>();
        Injector.Bind<CallingVehicle>();
        Injector.Bind<RankUpReminderConfigModel>();
        Injector.Bind<IRankUpReminderService, RankUpReminderService>().To<RankUpReminderService>();
        Injector.Bind<PrestigeUnlocksModel>();
        Injector.Bind<RankStart, IRankStart>();
        Injector.Bind<KeptThings>();
        Injector.Bind<PrestigeMapModel>();
        Injector.Bind<WayToNextRank>();
        Injector.Bind<Training>();

        // boosters
        Injector.Bind<IBoostersService, BoostersService>().To<MiningBoostersService>();
        Injector.Bind<PrestigeBoostersService, IRankBoosts>();
        Injector.Bind<IncomeMultiplierRVBonusService>();
        Injector.Bind<MiningBoosterServiceTimersControlService>();
        Injector.Bind<PowerfulVehiclesRvBonusService, IPowerfulVehicles>();
        Injector.Bind<UpgradesSaleRvBonusService>();

        // upgrades
        Injector.Bind<Reasons>();
        Injector.Bind<MissionReasons>();
        Injector.Bind<ImprovedThings>();
        Injector.Bind<BuildingDoor>();

        // shop
        Injector.Bind<IAppStore>().ToNew(platform.Store);
        Injector.Bind<IPurchaseProcessor>().To<PurchaseProcessor>();
        Injector.Bind<ShopCatalog>();
        Injector.Bind<IAPService>();
        Injector.Bind<StoreRewards>();
        Injector.Bind<PurchaseReports>();
        Injector.Bind<IAPAnalyticsService>();
        Injector.Bind<OffersAnalyticsService>();
        Injector.Bind<SkinPackOfferCalendar>();
        Injector.Bind<TimerService>();
        Injector.Bind<OffersCalendarModel>();
        Injector.Bind<OffersBundleModel>();
        Injector.Bind<OffersModel>();
        Injector.Bind<OffersService>();
        Injector.Bind<OfferWindows>();
        Injector.Bind<OfferTimerService>();
        Injector.Bind<RenewableService>();

        // settings
        Injector.Bind<RateUsService>();
        Injector.Bind<GoodMoments>();
        Injector.Bind<RateUsReply>();

        // attic
        Injector.Bind<RentModel>();
        Injector.Bind<RentService>();
        Injector.Bind<TierGroups>();
        Injector.Bind<CameraSurfingService>();

        // cheats
        Injector.Bind<CheatsModel>();
        Injector.Bind<ICheatService>().To<ExtendedCheatService>();
    }
}
