using Contexts.Injection;
using Contexts.Views;
using Engine;
using Shaftwell.Hud;
using Shaftwell.Production;
using Shaftwell.Progression;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>
/// Lets a price promise what its next step is good for: coins, the way to more of them, or a mission. It marks the one that helps
/// the player most.
/// </summary>
public sealed class RowWorth(UpgradeRow row) : View
{
    private double gain;

    [Inject]
    public Advice Advice { get; set; } = null!;

    [Inject]
    public SoftCurrencyIncomeModel Income { get; set; } = null!;

    [Inject]
    public TiersModel Tiers { get; set; } = null!;

    [Inject]
    public PrestigeService Missions { get; set; } = null!;

    protected override void Wake()
    {
        row.Sold.Add(SendIncome);
        Follow(Income.Update, _ => Refresh());
        Follow(Advice.Changed, Refresh);
        Follow(Missions.MissionUpdateEvent, _ => Refresh());
        Refresh();
    }

    private void Refresh()
    {
        var unit = row.Offer;
        gain = unit == null ? 0 : Income.GainWithExtraOf(unit);
        row.IsAdvised = unit != null && unit == Advice.Best?.Unit;
        var mission = unit == null ? null : FindMissionFor(unit);
        row.Button.IsAskedFor = mission != null;

        if (gain >= 1)
        {
            row.Button.Promise(AbilityText.OfIncome(gain));
        }
        else if (row.IsAdvised)
        {
            row.Button.PromiseLater(TipText.Of(Advice.Best!), Icons.ArrowUp);
        }
        else if (mission != null)
        {
            row.Button.PromiseLater(mission.ProgressText, mission.Icon);
        }
        else
        {
            row.Button.PromiseAfter(Advice.Best is { } best ? Name(best.Building) : "");
        }
    }

    /// <summary>In the same list he sees the arrow itself.</summary>
    private string Name(Building best) =>
        best.Group == Tiers.CurrentUpgradeGroup ? Icons.InText(Icons.ArrowUp) : best.Look.TabText;

    /// <summary>The mission at the top of the screen, if it asks for just this, and not for the best purchase as well.</summary>
    private Mission? FindMissionFor(UnitModel unit) =>
        Missions.GetMissionsList().FirstOrDefault() is { IsComplete: false } mission
        && mission.AsksFor(unit)
        && !(Advice.Best?.Unit is { } best && mission.AsksFor(best))
            ? mission
            : null;

    /// <summary>The income climbs when what the purchase adds has flown there.</summary>
    private void SendIncome()
    {
        if (row.Button.BringsCoins)
        {
            Host.Current.Scene.First<IncomeFlight>()?.Send(gain, row.PlaceOfGain);
        }
    }
}
