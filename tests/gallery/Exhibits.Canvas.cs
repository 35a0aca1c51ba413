using Engine.Canvas;
using Engine.Scene;
using Shaftwell;
using Shaftwell.Boosters;
using Shaftwell.Cheats;
using Shaftwell.Hud;
using Shaftwell.Production;
using Shaftwell.Progression;
using Shaftwell.Rewards;
using Shaftwell.Services;
using Shaftwell.Shop;
using Shaftwell.Site;
using Shaftwell.Tutorial;
using Shaftwell.Ui;
using Shaftwell.Upgrades;

namespace Gallery;

/// <summary>Widgets and windows.</summary>
internal static partial class Exhibits
{
    private static readonly Exhibit[] OnCanvas =
    [
        Page("upgrade", () => new UpgradePage()),
        Page("loading", () => new LoadingScreen { Percent = 62 }, isScenery: true),
        Page("buttons", () => new ButtonsPage()),
        Page("signs", () => new SignsPage()),
        Page("coins", () => new CoinsPage(), isScenery: true),
        Page("slides", () => new SlidesPage()),
        Page("promotion", () => new PromotionPage()),
        new Exhibit("promotion-full", PromotionPage.OpenInterstitial, IsFlat: true) { IsScenery = true },
        Guide("guide", () => GuidePage.Speak(DialogCharacterSetup.Welcome, isFlipped: false)),
        Guide("guide-flipped", () => GuidePage.Speak("attention_02", isFlipped: true)),
        Guide("guide-button", GuidePage.PointAtButton),
        Guide("guide-window", GuidePage.PointIntoWindow),
        Guide("reminder", () => GuidePage.Remind(RankUpReminderService.PrestigeBtn)),
        Guide("reminder-popup", () => GuidePage.Remind(RankUpReminderService.GetPrestigeBtn, typeof(RankUpPopupView))),
        Page("trouble", () => new TroublePage()),
        Page("letters", () => new LettersPage()),
        Page("texts", () => new TextsPage()),
        Page("icons", () => new AtlasPage("icons", 10)),
        Page("upgrade-icons", () => new AtlasPage("tiers_icon")),
        Page("managers", () => new AtlasPage("manager_avatar")),
        Page("people", () => new AtlasPage("people", 6)),
        Film("film-lamps", 15, () => new TwoLamps()),
        Film("film-behind", 15, () => new BehindYou()),
        Film("film-night", 15, () => new GoodNight()),
        Film("film-short", 8, () => new TwoLamps()),
        Film("film-short-behind", 8, () => new BehindYou()),
        Film("film-short-night", 8, () => new GoodNight()),
        Film("film-long", 30, () => new BehindYou(), () => new GoodNight { Stage = { IsMirrored = true } }),
        Page("videos", () => new VideosPage()),
        Page("consent", () => Consent(isCCPA: false)),
        Page("consent-ccpa", () => Consent(isCCPA: true)),
        Page("hud-first", () => new PlayedHud(rank: 1, done: 0, claimed: 0)),
        Page("hud-mission", () => new PlayedHud(rank: 3, done: 2, claimed: 2)),
        Page("hud-claim", () => new PlayedHud(rank: 8, done: 4, claimed: 3)),
        Page("hud-next-rank", () => new PlayedHud(rank: 7, done: 99, claimed: 99)),
        Page("missions", () => new PlayedHud(rank: 8, done: 4, claimed: 3, typeof(MissionsPopupView))),
        Rank<RankUpPopupView>("rank-up", 4, new RankUpPopupViewOptions()),
        Rank<RankUpPopupView>(
            "rank-info", 4, new RankUpPopupViewOptions { ViewType = RankUpPopupViewType.InfoOnly, TargetRank = 8 }),
        Rank<PrestigeMapView>("rank-road", 5, new PrestigeMapOptions()),
        Rank<PrestigeMapView>("rank-journey", 4, new PrestigeMapOptions { IsAnimation = true }),
        Rank<UndergroundMineUnlockerView>("mine-offer", 4, new WindowOptions()),
        Rank<RankUpScreenView>("rank-feast", 4, new RankUpScreenViewOptions()),
        Rank<ChestPopupView>("chest-free", 3, new ShopChestOptions { ChestType = ChestTypes.Free }),
        Rank<PrestigeBoosterWindow>("boosters", 12, new WindowOptions()),
        Sale<UpgradesSaleView>("sale", videos: 1, purchases: 3),
        Sale<UpgradesSaleView>("sale-best", videos: 3, purchases: 0),
        Sale<UpgradesSaleView>("sale-closed", videos: 1, purchases: 10),
        Sale<TierWindowView>("sale-prices", videos: 2, purchases: 0),
        new Exhibit("double-income", () => OpenedBonus.OpenIncome(videos: 2), IsFlat: true),
        Staff<StaffCollectionView>("staff", new StaffCollectionOptions()),
        Staff<StaffUpgradeView>("staff-one", new StaffUpgradeOptions { Person = new PersonModel { Id = 2 } }),
        Staff<StaffUpgradeView>("staff-best", new StaffUpgradeOptions { Person = new PersonModel { Id = 10 } }),
        Staff<StaffAutoAssignView>("staff-auto"),
        Staff<TierWindowView>("staff-at-work", new TierWindowOptions()),
        Statistics("statistics-first", 4, 1, null),
        Statistics("statistics", 10, 3, null, UpgradeGroups.MiniMine, UpgradeGroups.DiamondMine, UpgradeGroups.RubyMine),
        Statistics("statistics-all", 14, 4, UpgradeGroups.GoldRefinery,
            UpgradeGroups.MiniMine, UpgradeGroups.DiamondMine, UpgradeGroups.RubyMine, UpgradeGroups.EmeraldMine),
        new Exhibit("reward", RewardPage.Open, IsFlat: true) { IsScenery = true },
        Rank<ShopView>("shop-first", 2, new ShopViewOptions { Path = "shop_icon" }),
        new Exhibit("shop", StockedShop.Open, IsFlat: true),
        new Exhibit("shop-sheet", StockedShop.Pay, IsFlat: true),
        new Exhibit("offer", () => OpenedWindow.Open(WindowExamples.For(typeof(SimpleOfferView), OfferExample.Two)), IsFlat: true),
        Purchase("purchase-cancelled", PurchaseFailureReason.UserCancelled),
        Purchase("purchase-failed", PurchaseFailureReason.PaymentDeclined),
        Purchase("purchase-offline", PurchaseFailureReason.Unknown),
        new Exhibit("chest", OpenedChest.Open, IsFlat: true) { IsScenery = true },
        new Exhibit("welcome", () => ComingBack.After(hours: 1.4), IsFlat: true),
        new Exhibit("welcome-limit", () => ComingBack.After(hours: 3.1), IsFlat: true),
        new Exhibit("daily", () => ComingBack.On(day: 5, isTaken: false), IsFlat: true),
        new Exhibit("daily-taken", () => ComingBack.On(day: 5, isTaken: true), IsFlat: true),
        new Exhibit("cheats", () => OpenedCheats.Open(null), IsFlat: true),
        .. new[] { "Player", "Game", "Inventory", "Managers" }.Select(
            page => new Exhibit($"old-panel-{page.ToLowerInvariant()}", () => OpenedCheats.OpenPanel(page), IsFlat: true)),
        new Exhibit("sandbox", OpenedCheats.OpenSandbox, IsFlat: true),
        .. CheatService.CheatClasses.Select(page => new Exhibit(page.Name, () => OpenedCheats.Open(page), IsFlat: true)),
        .. GameContext.Windows.Types.Select(
            window => new Exhibit(window.Name, () => OpenedWindow.Open(window), IsFlat: true)),
    ];

    /// <summary>A window for a player of some rank.</summary>
    private static Exhibit Rank<TWindow>(string name, int rank, WindowOptions options)
        where TWindow : BaseWindow =>
        new(name, () => OpenedWindow.Open(WindowExamples.For(typeof(TWindow), options), rank), IsFlat: true);

    /// <summary>A window during the sale.</summary>
    private static Exhibit Sale<TWindow>(string name, int videos, int purchases)
        where TWindow : BaseWindow =>
        new(name, () => OpenedBonus.OpenSale(typeof(TWindow), videos, purchases), IsFlat: true);

    private static Exhibit Purchase(string name, PurchaseFailureReason reason) =>
        Rank<PurchaseStateView>(name, 4, PurchaseExample.Failure(reason));

    /// <summary>A window of the managers.</summary>
    private static Exhibit Staff<TWindow>(string name, WindowOptions? options = null)
        where TWindow : BaseWindow => new(name, () => OpenedStaff.Open<TWindow>(options), IsFlat: true);

    /// <summary>The statistics of a player who owns some mines.</summary>
    private static Exhibit Statistics(
        string name, int rank, int tier, UpgradeGroups? full, params UpgradeGroups[] mines) =>
        new(name, () => OpenedStatistics.Open(rank, tier, full, mines), IsFlat: true);

    /// <summary>In the language of a game that has begun.</summary>
    private static GDPRController Consent(bool isCCPA)
    {
        OpenedWindow.Start();
        return new GDPRController(isCCPA, "https://example.org/privacy");
    }

    /// <summary>A film; best seen with --strip. Much of it is larger than the screen.</summary>
    private static Exhibit Film(string name, double seconds, params Func<Story>[] stories) =>
        new(name, () => new RewardFilm(Array.ConvertAll(stories, create => create()), seconds), IsFlat: true)
        {
            IsScenery = true,
        };

    /// <summary>The finger and the golden lines may leave the screen.</summary>
    private static Exhibit Guide(string name, Func<SceneObject> create) =>
        new(name, create, IsFlat: true) { IsScenery = true };

    private static Exhibit Page(string name, Func<Element> create, bool isScenery = false) =>
        new(name, () => new CanvasLayer { Order = HudFrame.Order, Content = { create() } }, IsFlat: true) { IsScenery = isScenery };
}
