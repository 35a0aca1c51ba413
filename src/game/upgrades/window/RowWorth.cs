using Contexts.Injection;
using Contexts.Views;
using Engine;
using Engine.Canvas;
using Engine.Input;
using Shaftwell.Hud;
using Shaftwell.Production;
using Shaftwell.Rewards;
using Shaftwell.Sound;

namespace Shaftwell.Upgrades;

/// <summary>
/// Tells how many coins a row brings, and marks it while it sells what helps the player most. Where he goes on buying what
/// brings none, it shows him who has some.
/// </summary>
/// <param name="row">The row.</param>
/// <param name="sold">What it sells now, if anything.</param>
public sealed class RowWorth(UpgradeRow row, Func<UnitModel?> sold) : View
{
    private double gain;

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
        row.CoinCounter = Counters.RewardsPosition.GetValueOrDefault("soft_currency");
        row.SendIncome = place => Host.Current.Scene.First<IncomeFlight>()?.Send(gain, place);
        row.FindWait = FindWait;
        row.Button.Control.OnPointerDown.Add(BeginHold);
        row.Button.Control.OnPointerUp.Add(_ => holder = null);
        Follow(Income.Update, _ => Refresh());
        Follow(TemporaryEventProvider.OnBuyUnitModelEvent, _ => row.IsLatest = false);
        Refresh();
    }

    private void Refresh()
    {
        var unit = sold() is { IsMax: false } offer ? offer : null;
        gain = unit == null ? 0 : Income.GainOf(unit);
        var extra = unit == null ? 0 : SoftCurrencyIncomeModel.ExtraOf(unit);
        row.IsAdvised = unit != null && unit == Advice.BestOffer;
        row.Promise(AbilityText.OfIncome(gain + extra), isIncome: extra == 0);

        if (row is { IsLatest: true, BringsCoins: false, IsAdvised: false })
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

    private double? FindWait() => sold() is { } unit && unit.UpgradeCost > Player.Coins && Income.IncomePerSecond > 0
        ? Math.Ceiling((unit.UpgradeCost - Player.Coins) / Income.IncomePerSecond)
        : null;

    private void BeginHold(Pointer pointer)
    {
        if (row.BringsCoins)
        {
            (holder, row.IsLatest) = (pointer, false);
        }
    }

    /// <summary>
    /// Otherwise a held price would spend on nothing what he has for something better. Who presses anew wants it. A tap, which
    /// buys only when it ends, is left alone.
    /// </summary>
    private void EndHold()
    {
        if (holder != null && row.IsLatest)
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
