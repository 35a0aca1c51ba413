using Shaftwell.Services;
using Shaftwell.Shop;
using Shaftwell.Statistics;
using Shaftwell.Upgrades;

namespace Shaftwell;

public sealed partial class GameContext
{
    private void BindMediators()
    {
        Mediators.Bind<TiersView, TiersMediator>();
        Mediators.Bind<GeneralStatisticsPanel, GeneralStatisticsMediator>();
        Mediators.Bind<MineGeneralStatisticsPanel, MineGeneralStatisticsMediator>();
        Mediators.Bind<StatTabButton, StatisticsTabMediator>();
        Mediators.Bind<BuildingStatsPanel, BuildingStatsMediator>();
        Mediators.Bind<StatisticButtonIndicatorView, StatisticButtonMediator>();
        Mediators.Bind<StatisticsWindowView, StatisticWindowMediator>();
        Mediators.Bind<SkinPackOfferButtonView, SkinPackOfferButtonMediator>();
        Mediators.Bind<SkinPackOfferPopupView, SkinPackOfferPopupMediator>();
        Mediators.Bind<SkinPackShopOfferView, SkinPackShopOfferMediator>();
        Mediators.Bind<SkinPackRewardsView, SkinPackRewardsMediator>();
        Mediators.Bind<TimerView, SkinPackTimerMediator>();
        Mediators.Bind<RVButtonView, RVButtonMediator>();
    }
}
