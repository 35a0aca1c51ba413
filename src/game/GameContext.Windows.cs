using Shaftwell.Boosters;
using Shaftwell.Progression;
using Shaftwell.Returning;
using Shaftwell.Rewards;
using Shaftwell.Settings;
using Shaftwell.Shop;
using Shaftwell.Site;
using Shaftwell.Statistics;
using Shaftwell.Ui;
using Shaftwell.Upgrades;

namespace Shaftwell;

public sealed partial class GameContext
{
    /// <summary>All windows that can be asked for, with their layers.</summary>
    public static WindowBook Windows
    {
        get
        {
            var book = new WindowBook();
            book.Add<ExitWindow>(WindowLayers.System);
            book.Add<AlertView>(WindowLayers.System);
            book.Add<SettingsWindow>(WindowLayers.Popup);
            book.Add<SelectLanguagePanelView>(WindowLayers.Popup);
            book.Add<MailAddressView>(WindowLayers.Popup);
            book.Add<ReportResultView>(WindowLayers.Popup);
            book.Add<RateUsPopupView>(WindowLayers.Popup);
            book.Add<TierWindowView>(WindowLayers.Window, opensOften: true);
            book.Add<MissionsPopupView>(WindowLayers.Popup);
            book.Add<RankUpPopupView>(WindowLayers.Popup);
            book.Add<PrestigeMapView>(WindowLayers.Window);
            book.Add<RankUpScreenView>(WindowLayers.Window);
            book.Add<StatisticsWindowView>(WindowLayers.Window);
            book.Add<StaffCollectionView>(WindowLayers.Window);
            book.Add<StaffUpgradeView>(WindowLayers.Popup);
            book.Add<StaffAutoAssignView>(WindowLayers.Popup);
            book.Add<ChestRewardCollectionWindowView>(WindowLayers.Window);
            book.Add<ChestPopupView>(WindowLayers.Popup);
            book.Add<FastForwardAnimationPopupView>(WindowLayers.Popup);
            book.Add<FastForwardPopupView>(WindowLayers.Popup);
            book.Add<ShopView>(WindowLayers.Window);
            book.Add<SimpleOfferView>(WindowLayers.Popup, opensOften: true);
            book.Add<SkinPackOfferPopupView>(WindowLayers.Window);
            book.Add<PurchaseStateView>(WindowLayers.Popup);
            book.Add<PrestigeCurrencyPopupView>(WindowLayers.Popup);
            book.Add<NotEnoughMineCashPopup>(WindowLayers.Popup);
            book.Add<MineUnlockerPopupView>(WindowLayers.Popup);
            book.Add<UndergroundMineUnlockerView>(WindowLayers.Popup);
            book.Add<DiamondMineUnlockerView>(WindowLayers.Popup);
            book.Add<RubyMineUnlockerView>(WindowLayers.Popup);
            book.Add<EmeraldMineUnlockerView>(WindowLayers.Popup);
            book.Add<NotEnoughTokensPopup>(WindowLayers.Popup);
            book.Add<PrestigeBoosterWindow>(WindowLayers.Window);
            book.Add<PrestigeBoosterPopUp>(WindowLayers.Popup);
            book.Add<VIPBonusPopUp>(WindowLayers.Popup);
            book.Add<UpgradesSaleView>(WindowLayers.Popup);
            book.Add<PowerfulVehiclesView>(WindowLayers.Popup);
            book.Add<IncomeMultiplierView>(WindowLayers.Popup);
            book.Add<DailyBonusWindowView>(WindowLayers.Popup, opensOften: true);
            book.Add<WelcomeBonusPopupView>(WindowLayers.Popup, opensOften: true);
            return book;
        }
    }
}
