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
            book.Add<ExitWindow>(WindowLayers.System, ExitWindow.Create);
            book.Add<AlertView>(WindowLayers.System, AlertView.Create);
            book.Add<SettingsWindow>(WindowLayers.Popup, SettingsWindow.Create);
            book.Add<SelectLanguagePanelView>(WindowLayers.Popup, SelectLanguagePanelView.Create);
            book.Add<MailAddressView>(WindowLayers.Popup, MailAddressView.Create);
            book.Add<ReportResultView>(WindowLayers.Popup, ReportResultView.Create);
            book.Add<RateUsPopupView>(WindowLayers.Popup, RateUsPopupView.Create);
            book.Add<TierWindowView>(WindowLayers.Window, TierWindowView.Create, opensOften: true);
            book.Add<MissionsPopupView>(WindowLayers.Popup, MissionsPopupView.Create);
            book.Add<RankUpPopupView>(WindowLayers.Popup, RankUpPopupView.Create);
            book.Add<PrestigeMapView>(WindowLayers.Window, PrestigeMapView.Create);
            book.Add<RankUpScreenView>(WindowLayers.Window, RankUpScreenView.Create);
            book.Add<StatisticsWindowView>(WindowLayers.Window, StatisticsWindowView.Create);
            book.Add<StaffCollectionView>(WindowLayers.Window, StaffCollectionView.Create);
            book.Add<StaffUpgradeView>(WindowLayers.Popup, StaffUpgradeView.Create);
            book.Add<StaffAutoAssignView>(WindowLayers.Popup, StaffAutoAssignView.Create);
            book.Add<ChestRewardCollectionWindowView>(WindowLayers.Window, ChestRewardCollectionWindowView.Create);
            book.Add<ChestPopupView>(WindowLayers.Popup, ChestPopupView.Create);
            book.Add<FastForwardAnimationPopupView>(WindowLayers.Popup, FastForwardAnimationPopupView.Create);
            book.Add<FastForwardPopupView>(WindowLayers.Popup, FastForwardPopupView.Create);
            book.Add<ShopView>(WindowLayers.Window, ShopView.Create);
            book.Add<SimpleOfferView>(WindowLayers.Popup, SimpleOfferView.Create, opensOften: true);
            book.Add<SkinPackOfferPopupView>(WindowLayers.Window, SkinPackOfferPopupView.Create);
            book.Add<PurchaseStateView>(WindowLayers.Popup, PurchaseStateView.Create);
            book.Add<PrestigeCurrencyPopupView>(WindowLayers.Popup, PrestigeCurrencyPopupView.Create);
            book.Add<NotEnoughMineCashPopup>(WindowLayers.Popup, NotEnoughMineCashPopup.Create);
            book.Add<MineUnlockerPopupView>(WindowLayers.Popup, MineUnlockerPopupView.Create);
            book.Add<UndergroundMineUnlockerView>(WindowLayers.Popup, UndergroundMineUnlockerView.Create);
            book.Add<DiamondMineUnlockerView>(WindowLayers.Popup, DiamondMineUnlockerView.Create);
            book.Add<RubyMineUnlockerView>(WindowLayers.Popup, RubyMineUnlockerView.Create);
            book.Add<EmeraldMineUnlockerView>(WindowLayers.Popup, EmeraldMineUnlockerView.Create);
            book.Add<NotEnoughTokensPopup>(WindowLayers.Popup, NotEnoughTokensPopup.Create);
            book.Add<PrestigeBoosterWindow>(WindowLayers.Window, PrestigeBoosterWindow.Create);
            book.Add<PrestigeBoosterPopUp>(WindowLayers.Popup, PrestigeBoosterPopUp.Create);
            book.Add<VIPBonusPopUp>(WindowLayers.Popup, VIPBonusPopUp.Create);
            book.Add<UpgradesSaleView>(WindowLayers.Popup, UpgradesSaleView.Create);
            book.Add<PowerfulVehiclesView>(WindowLayers.Popup, PowerfulVehiclesView.Create);
            book.Add<IncomeMultiplierView>(WindowLayers.Popup, IncomeMultiplierView.Create);
            book.Add<DailyBonusWindowView>(WindowLayers.Popup, DailyBonusWindowView.Create, opensOften: true);
            book.Add<WelcomeBonusPopupView>(WindowLayers.Popup, WelcomeBonusPopupView.Create, opensOften: true);
            return book;
        }
    }
}
