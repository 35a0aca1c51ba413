using Shaftwell.Boosters;
using Shaftwell.Core;
using Shaftwell.Hud;
using Shaftwell.Progression;
using Shaftwell.Returning;
using Shaftwell.Scene;
using Shaftwell.Settings;
using Shaftwell.Shop;
using Shaftwell.Statistics;
using Shaftwell.Tutorial;
using Shaftwell.Ui;

namespace Shaftwell;

/// <summary>All buttons of the screen. A feature adds its own here, with the views that keep it up to date.</summary>
public sealed class HudButtons : Element
{
    public HudButtons()
    {
        Anchor = Anchor.Fill;
        Frame = new HudFrame { Mission = Missions.Panel };
        Add(Frame);
        Add(new BlockObjectsOnWindowView { Objects = { Frame } });
        Frame.Attention.Add(Missions.RankUpButton, () => Missions.State == PrestigeMissionsView.PrestigeState.RankUp);
        Frame.Attention.Add(Missions.ClaimButton, () => Missions.State == PrestigeMissionsView.PrestigeState.Claim);
        AddDeals();
        AddOffers();
        AddDoors();
        Frame.Settings.Add(new SettingsButtonView());
        Frame.Map.Add(new ShowMapWindowButton());
        Add(new MapButtonView(Frame.Map));
    }

    public HudFrame Frame { get; }

    public PrestigeMissionsView Missions { get; } = new();

    /// <summary>What costs a film or nothing.</summary>
    private void AddDeals()
    {
        var income = new DealButton<IncomeMultiplierView>
        {
            Title = "income_multiplier_title", Icon = Icons.Income, Tone = Tones.Teal,
        };
        Frame.Deals.Add(income);
        Add(new IncomeMultiplierRVBonusScreenButtonView(income));

        var sale = new DealButton<UpgradesSaleView> { Title = "upgrades_sale_title", Icon = Icons.Sale, Tone = Tones.White };
        Frame.Deals.Add(sale);
        Add(new UpgradesSaleRvBonusScreenButtonView(sale));

        var vehicles = new DealButton<PowerfulVehiclesView> { Title = "powerful_vehicles_title", Icon = Icons.BoostVehicles };
        Frame.Deals.Add(vehicles);
        Add(new PowerfulVehiclesRvBonusScreenButtonView(vehicles));

        var helicopter = new DealButton { Title = "vip_bonus_title", Icon = Icons.Helicopter, Tone = Tones.Yellow, Shines = true };
        Frame.Deals.Add(helicopter);
        Add(new VIPBonusButtonView(helicopter));

        Frame.Attention.Add(helicopter, () => helicopter.IsOffered);
        Frame.Attention.Add(vehicles, () => vehicles.Shines);
    }

    /// <summary>What costs money.</summary>
    private void AddOffers()
    {
        Add(new OfferButtonView(Frame.Offers, Tones.Red, static service => service.GetCurrentOffer()));
        Add(new SpecialOfferButtonView(Frame.Offers));
        Add(new SkinPackOfferButtonView(Frame.Offers));
    }

    /// <summary>Where one can always go, from left to right.</summary>
    private void AddDoors()
    {
        var shop = new HudBarButton(Icons.Shop, "shop_title")
        {
            new ShowShopWindowButton("shop_icon"),
            new RewardTargetView("shop_icon"),
            new TutorialItemTagView("shop_btn"),
        };
        Frame.Bar.Add(shop);
        Add(new SkinPackImageSwitcher(shop.Icon));
        Add(new ShopButtonIndicatorView(shop));

        var managers = new HudBarButton(Icons.Manager, "staff_title")
        {
            new TutorialItemTagView("manager_collection_btn"),
        };
        Frame.Bar.Add(managers);
        Add(new SkinPackImageSwitcher(managers.Icon));
        Add(new StaffCollectionButtonView(managers));

        var dailyBonus = new HudBarButton(Icons.Calendar, "daily_bonus_hud");
        var dailyBonusIndicator = new DailyBonusButtonIndicatorView(dailyBonus);
        Frame.Bar.Add(dailyBonus);
        Frame.Attention.Add(dailyBonus, () => dailyBonusIndicator.IsDue);
        Add(new DailyBonusButtonView(dailyBonus));
        Add(dailyBonusIndicator);

        var statistics = new HudBarButton(Icons.Statistics, "statpanel_title")
        {
            new TutorialItemTagView(ShaftwellTutorials.StatisticPanel, "stats_btn"),
        };
        Frame.Bar.Add(statistics);
        Add(new StatisticsPanelButtonView(statistics));
        Add(new StatisticButtonIndicatorView(statistics));

        var boosters = new HudBarButton(Icons.Rocket, "boosters_title")
        {
            new TutorialItemTagView("vip_bonus_btn"),
        };
        Frame.Bar.Add(boosters);
        Add(new VipBonusButtonView(boosters));
    }
}
