using Contexts.Injection;
using Contexts.Views;
using Shaftwell.Production;

namespace Shaftwell.Upgrades;

/// <summary>Marks a row while it sells what helps the player most.</summary>
/// <param name="row">The row.</param>
/// <param name="sold">What it sells now, if anything.</param>
public sealed class AdvisedRow(UpgradeRow row, Func<UnitModel?> sold) : View
{
    [Inject]
    public Advice Advice { get; set; } = null!;

    [Inject]
    public SoftCurrencyIncomeModel Income { get; set; } = null!;

    protected override void Wake()
    {
        Follow(Income.Update, _ => Mark());
        Mark();
    }

    private void Mark() => row.IsAdvised = sold() is { } unit && unit == Advice.BestOffer;
}
