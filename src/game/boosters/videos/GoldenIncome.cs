using Shaftwell.Core;

namespace Shaftwell.Boosters;

/// <summary>While a film lets the player earn more his income is written in gold. So he knows why it falls when that ends.</summary>
/// <param name="income">Where it is written.</param>
public sealed class GoldenIncome(Label income) : StartedView
{
    private static readonly Colour Gold = 0xFFC92E;

    private readonly TextStyle usual = income.Style;

    [Inject] public IncomeMultiplierRVBonusService DoubleIncome { get; set; } = null!;
    [Inject] public PowerfulVehiclesRvBonusService BetterVehicles { get; set; } = null!;

    protected override void InitHandler()
    {
        Follow(DoubleIncome.OnBoosterActivated, _ => Refresh());
        Follow(BetterVehicles.OnBoosterActivated, _ => Refresh());
        Refresh();
    }

    private void Refresh() =>
        income.Style = DoubleIncome.IsBoosterActivated || BetterVehicles.IsBoosterActivated ? usual with { Colour = Gold } : usual;
}
