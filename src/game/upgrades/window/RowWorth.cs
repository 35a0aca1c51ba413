using Contexts.Injection;
using Contexts.Views;
using Engine;
using Engine.Canvas;
using Engine.Input;
using Shaftwell.Hud;
using Shaftwell.Production;
using Shaftwell.Rewards;
using Shaftwell.Sound;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>
/// Tells how many coins a row brings, and marks it while it sells what helps the player most. Where he goes on buying what
/// brings none, it shows him who has some.
/// </summary>
/// <param name="row">The row.</param>
/// <param name="sold">What it sells now, if anything.</param>
public sealed class RowWorth(UpgradeRow row, Func<UnitModel?> sold) : View
{
    private const float CounterSwell = 1.3f;
    private const double CounterDuration = 0.09;

    private double gain;

    /// <summary>Whether the player has bought nothing else since he bought this.</summary>
    private bool isLatest;

    /// <summary>Holds the price for the sake of the coins that it brings.</summary>
    private Pointer? holder;

    [Inject]
    public Advice Advice { get; set; } = null!;

    [Inject]
    public SoftCurrencyIncomeModel Income { get; set; } = null!;

    [Inject]
    public IMiningPlayerModel Player { get; set; } = null!;

    [Inject]
    public RewardItemModel Counters { get; set; } = null!;

    protected override void Wake()
    {
        row.Sold.Add(NoteSale);
        row.FoundTooDear.Add(ShowLack);
        row.Button.Control.OnPointerDown.Add(BeginHold);
        row.Button.Control.OnPointerUp.Add(_ => holder = null);
        Follow(Income.Update, _ => Refresh());
        Follow(TemporaryEventProvider.OnBuyUnitModelEvent, _ => isLatest = false);
        Refresh();
    }

    private void Refresh()
    {
        var unit = sold() is { IsMax: false } offer ? offer : null;
        gain = unit == null ? 0 : Income.GainOf(unit);
        var extra = unit == null ? 0 : SoftCurrencyIncomeModel.ExtraOf(unit);
        row.IsAdvised = unit != null && unit == Advice.BestOffer;
        row.Promise(AbilityText.OfIncome(gain + extra), isIncome: extra == 0);

        if (isLatest && row is { BringsCoins: false, IsAdvised: false })
        {
            row.Better.Show(PictureOfBest(unit), AbilityText.OfIncome(Advice.BestGain));
        }
        else
        {
            row.Better.Active = false;
        }

        // Of what is sold out nothing more can be bought anyway.
        if (unit != null && !row.BringsCoins)
        {
            EndHold();
        }
    }

    /// <summary>The income climbs when what the purchase adds has flown there.</summary>
    private void NoteSale()
    {
        isLatest = true;

        if (row.LiftsIncome)
        {
            Host.Current.Scene.First<IncomeFlight>()?.Send(gain, row.PlaceOfCoins);
        }
    }

    /// <summary>Points at the player's coins, and tells when the site will have earned what he lacks.</summary>
    private void ShowLack()
    {
        Counters.CoinCounter?.Jump(CounterSwell, CounterDuration);

        if (sold() is { } unit && unit.UpgradeCost > Player.Coins && Income.IncomePerSecond > 0)
        {
            var seconds = Math.Ceiling((unit.UpgradeCost - Player.Coins) / Income.IncomePerSecond);
            row.Tell($"{Icons.InText(Icons.Clock)} {CountdownText.Brief(seconds)}");
        }
    }

    private void BeginHold(Pointer pointer)
    {
        if (row.BringsCoins)
        {
            (holder, isLatest) = (pointer, false);
        }
    }

    /// <summary>
    /// Otherwise a held price would spend on nothing what he has for something better. Who presses anew wants it. A tap, which
    /// buys only when it ends, is left alone.
    /// </summary>
    private void EndHold()
    {
        if (holder != null && isLatest)
        {
            holder.LetGo();
            SoundManager.Instance?.PlaySound(Sounds.Back);
        }
    }

    /// <summary>The building, or the upgrade itself if both are in the same list.</summary>
    private Sprite? PictureOfBest(UnitModel? unit) => Advice.BestOffer is { } best && best.Group == unit?.Group
        ? UpgradeIcons.Of(best)
        : BuildingLook.Of(Advice.MostHelpful.Group).Icon;
}
