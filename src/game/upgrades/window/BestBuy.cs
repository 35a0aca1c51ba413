using Contexts.Injection;
using Contexts.Views;
using Engine.Canvas;
using Engine.Scene;
using Shaftwell.Core;
using Shaftwell.Production;
using Shaftwell.Progression;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>
/// Lets a row offer the best purchase of the whole site, whichever building sells it. It stands in the same place of each window, so that
/// whoever taps on there earns more with each tap, and walks nowhere for it. Where nothing pays, he gets on with a mission.
/// </summary>
/// <param name="row">The row.</param>
internal sealed class BestBuy(UpgradeRow row) : View, IUpdate
{
    /// <summary>What adds less than this part to the income can wait until the missions are done.</summary>
    private const double Trifle = 0.005;

    private Tip? tip;

    /// <summary>What the purchase is for, if it brings no coins.</summary>
    private Mission? mission;

    /// <summary>What the player had when the price was drawn.</summary>
    private double coins;

    [Inject]
    public Advice Advice { get; set; } = null!;

    [Inject]
    public SoftCurrencyIncomeModel Income { get; set; } = null!;

    [Inject]
    public IMiningPlayerModel Player { get; set; } = null!;

    [Inject]
    public ITutorialService Tutorials { get; set; } = null!;

    [Inject]
    public TiersModel Tiers { get; set; } = null!;

    [Inject]
    public Assortment Assortment { get; set; } = null!;

    [Inject]
    public PrestigeService Missions { get; set; } = null!;

    [Inject]
    public ShowBuildingSignal ShowBuildingSignal { get; set; } = null!;

    private bool IsHere => tip?.Building.Group == Tiers.CurrentUpgradeGroup;

    private bool IsFelt => tip != null && (tip.NextTier != null || tip.Gain >= Trifle * Income.IncomePerMinute);

    /// <summary>The row, as it stands in the window of each building.</summary>
    public static UpgradeRow CreateRow()
    {
        var row = new UpgradeRow { IsBrief = true, Box = Boxes.GreenCard };
        row.OfferFrom(new BestBuy(row));
        return row;
    }

    /// <summary>
    /// Only between frames the coins fit the price: in the middle of a purchase they are gone, and a price that he can't pay would end a
    /// long press.
    /// </summary>
    public void Update()
    {
        if (coins != Player.Coins)
        {
            Draw();
        }
    }

    protected override void Wake()
    {
        Follow(Income.Update, _ => OfferBest());
        Follow(Advice.Changed, OfferBest);
        Follow(Tutorials.OnTutorialBeginEvent, _ => Draw());
        Follow(Tutorials.OnTutorialCompleteEvent, _ => Draw());
        Follow(Tiers.OnGroupUpdate, Draw);
        row.Button.Control.Clicked.Add(() =>
        {
            if (tip is { Unit: null })
            {
                BuildNextTier();
            }
        });
        row.Add(new Button(Lead));
        OfferBest();
    }

    private void Lead() => ShowBuildingSignal.Dispatch(tip!.Building.Group);

    /// <summary>The player sees first what he builds.</summary>
    private void BuildNextTier()
    {
        if (!IsHere)
        {
            Lead();
        }
        else if (Tiers.CanUpgradeCurrentTier())
        {
            Tiers.UpgradeCurrentTierLevel();
        }
    }

    private void OfferBest()
    {
        (tip, mission) = (Advice.Best, null);

        if (!Advice.IsTooLate && !IsFelt
            && Assortment.Offers.Where(unit => FindMission(unit) != null).MinBy(static unit => unit.UpgradeCost) is { } cheapest)
        {
            (tip, mission) = (new Tip(Building.Of(cheapest.Group), cheapest), FindMission(cheapest));
        }

        Draw();
    }

    private Mission? FindMission(UnitModel unit) =>
        Missions.Missions.FirstOrDefault(mission => !mission.IsComplete && mission.AsksFor(unit));

    private void Draw()
    {
        coins = Player.Coins;
        row.Active = tip != null && !Tutorials.IsRunning;

        if (tip == null)
        {
            return;
        }

        var look = tip.Building.Look;
        row.Note = tip.With is { } with ? "+ " + UpgradeNames.Of(with) : look.Title;
        row.IsForMission = mission != null;
        row.Level = mission == null
            ? Localization.GetTranslation("upgrade_best_buy")
            : Localization.GetTranslation("upgrade_for_mission", mission.ProgressText);

        if (tip.Unit is { } unit)
        {
            (row.Title, row.Icon) = (UpgradeNames.Of(unit), UpgradeIcons.Of(unit));
            row.Sell(unit, tip.With);
        }
        else
        {
            (row.Title, row.Icon) = (Localization.GetTranslation("upgrade_build_tier_text", tip.NextTier), look.Icon);

            if (IsHere)
            {
                row.Sell(Tiers.GetNextTierPrice(), Player.Coins);
            }
            else
            {
                row.Lead(look.TabText);
            }
        }
    }
}
