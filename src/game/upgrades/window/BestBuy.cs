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
/// whoever taps on there earns more with each tap, and walks nowhere for it.
/// When nothing is left that is worth its price, the row leads to the missions. Once those are done, their own panel offers the prizes and
/// the next rank, and the row is gone.
/// </summary>
/// <param name="row">The row.</param>
internal sealed class BestBuy(UpgradeRow row) : View, IUpdate
{
    private Tip? tip;

    /// <summary>What the player had when the price was drawn.</summary>
    private double coins;

    /// <summary>The building that sells it, or both of them.</summary>
    private string place = "";

    [Inject]
    public Advice Advice { get; set; } = null!;

    [Inject]
    public Deliveries Deliveries { get; set; } = null!;

    [Inject]
    public IMiningPlayerModel Player { get; set; } = null!;

    [Inject]
    public PrestigeService Missions { get; set; } = null!;

    [Inject]
    public ITutorialService Tutorials { get; set; } = null!;

    [Inject]
    public TiersModel Tiers { get; set; } = null!;

    [Inject]
    public ShowBuildingSignal ShowBuildingSignal { get; set; } = null!;

    [Inject]
    public OpenWindowSignal OpenWindowSignal { get; set; } = null!;

    /// <summary>The row, as it stands in the window of each building.</summary>
    public static UpgradeRow CreateRow()
    {
        var row = new UpgradeRow { IsBestBuy = true, Box = Boxes.GreenCard };
        row.OfferFrom(new BestBuy(row));
        return row;
    }

    /// <summary>
    /// Only between frames the coins fit the price: in the middle of a purchase they are gone, and a price that he can't pay would end a
    /// long press. A finger that waited in vain may have left something that is no longer the best.
    /// </summary>
    public void Update()
    {
        // The player sees what he builds, from the moment his finger lies on its price.
        if (tip is { Unit: null } && row.Button.Control.State == ControlState.Pressed)
        {
            Tiers.CurrentUpgradeGroup = tip.Building.Group;
        }

        if (coins != Player.Coins || (tip != Advice.Best && !row.IsAwaited))
        {
            OfferBest();
        }

        TellWhenOrWhere();
    }

    protected override void Wake()
    {
        Follow(Advice.Changed, OfferBest);
        Follow(Tutorials.OnTutorialBeginEvent, _ => Draw());
        Follow(Tutorials.OnTutorialCompleteEvent, _ => Draw());
        Follow(Player.Update, nameof(Player.Progress), Draw);
        row.Add(new Button(Lead));
        OfferBest();
    }

    private void Lead()
    {
        if (tip != null)
        {
            ShowBuildingSignal.Dispatch(tip.Building.Group);
        }
        else
        {
            row.Offer.Other!();
        }
    }

    private void OfferBest()
    {
        // A finger that waits for the coins gets what it waits for, though by then something else may be better.
        if (!row.IsAwaited)
        {
            tip = Advice.Best;
        }

        Draw();
    }

    private void Draw()
    {
        coins = Player.Coins;
        row.Active = (tip != null || (Missions.Missions.Count > 0 && !Advice.IsTooLate)) && !Tutorials.IsRunning;

        if (tip == null)
        {
            ShowMissions();
        }
        else
        {
            ShowTip(tip);
        }

        TellWhenOrWhere();
    }

    private void ShowTip(Tip tip)
    {
        var look = tip.Building.Look;
        (place, row.Level) = (look.Title, Localization.GetTranslation("upgrade_best_buy"));

        if (tip.Unit is { } unit)
        {
            (row.Title, row.Icon) = (UpgradeNames.Of(unit), UpgradeIcons.Of(unit));
            row.Sell(unit, tip.With);

            if (tip.With is { } with)
            {
                NamePartner(with);
            }
        }
        else
        {
            (row.Title, row.Icon) = (Localization.GetTranslation("upgrade_build_tier_text", tip.NextTier), look.Icon);
            row.Sell(Tiers.GetNextTierPrice(tip.Building.Group), Player.Coins, BuildTier, tip.Building);
        }
    }

    /// <summary>Until the player can pay, he wants to know when, and not where.</summary>
    private void TellWhenOrWhere()
    {
        var lack = row.Offer.Price - Player.Coins;
        row.Note = lack > 0 ? $"{Icons.InText(Icons.Clock)} {Deliveries.TellWait(lack)}" : place;
    }

    private void BuildTier()
    {
        Tiers.CurrentUpgradeGroup = tip!.Building.Group;
        Tiers.UpgradeCurrentTierLevel();
    }

    /// <summary>When nothing is left that helps, missions lead to the next rank.</summary>
    private void ShowMissions()
    {
        (row.Icon, row.Level) = (Icons.Star, "");
        (row.Title, place) = (Localization.GetTranslation("missions_title"), "");
        row.Lead(
            $"{Missions.Missions.Count(static mission => mission.Claimed)}/{Missions.Missions.Count}",
            () => OpenWindowSignal.Dispatch(OpenWindowRequest.For<MissionsPopupView>()));
    }

    /// <summary>Two names take the whole line. Below them stand the buildings that sell them.</summary>
    private void NamePartner(UnitModel with)
    {
        (row.Title, row.Level) = ($"{row.Title} + {UpgradeNames.Of(with)}", "");

        if (with.Group != tip!.Building.Group)
        {
            place += $" + {BuildingLook.Of(with.Group).TabText}";
        }
    }
}
