using Contexts.Injection;
using Contexts.Views;
using Shaftwell.Production;

namespace Shaftwell.Upgrades;

/// <summary>
/// When what the player has just bought brings no coins, or none any more, lets its row say so and show where there are some.
/// </summary>
/// <param name="row">The row. It says first what it brings.</param>
internal sealed class EndOfCoins(UpgradeRow row) : View
{
    /// <summary>Whether he has bought nothing else since he bought this.</summary>
    private bool isLatest;

    [Inject]
    public Advice Advice { get; set; } = null!;

    [Inject]
    public TiersModel Tiers { get; set; } = null!;

    [Inject]
    public SoftCurrencyIncomeModel Income { get; set; } = null!;

    protected override void Wake()
    {
        row.Sold.Add(() => isLatest = true);
        Follow(Income.Update, _ => Refresh());
        Follow(Advice.Changed, Refresh);
        Follow(TemporaryEventProvider.OnBuyUnitModelEvent, _ => isLatest = false);
    }

    /// <summary>What helps more in the same list bears the arrow itself.</summary>
    private void Refresh()
    {
        var best = Advice.Best?.Building;
        row.Button.IsInVain = isLatest && !row.Button.IsHelpful && best != null;

        if (row.Button.IsInVain && best!.Group != Tiers.CurrentUpgradeGroup)
        {
            var isNear = best.Line == Building.Of(Tiers.CurrentUpgradeGroup).Line;
            row.Better.Show(best.Look.Icon, isNear ? best.Look.TabText : best.Look.Title);
        }
        else
        {
            row.Better.Active = false;
        }
    }
}
