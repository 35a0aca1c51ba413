using Contexts.Injection;
using Contexts.Views;
using Shaftwell.Production;

namespace Shaftwell.Vehicles;

/// <summary>
/// Lets what the player buys for a line pay at once. On its own way through all buildings it would take a minute to become coins, so the
/// first of the new goods wait for the lorries already, and every vehicle hurries.
/// </summary>
public sealed class HeadStart(RefineryStats refinery, HaulageLine ore, HaulageLine products) : View
{
    /// <summary>About the time in which a lorry comes round again.</summary>
    public const double MinutesOfGoods = 0.65;

    private double productsPerMinute;
    private bool hasBought;

    [Inject]
    public SoftCurrencyIncomeModel Income { get; set; } = null!;

    protected override void Wake()
    {
        Follow(TemporaryEventProvider.OnBuyUnitModelEvent, _ => hasBought = true);
        Follow(Income.UpdateIncome, _ => Compare());
        Compare();
    }

    /// <summary>Managers and boosters come and go, and what they bring has to make its way.</summary>
    private void Compare()
    {
        var now = Income.ProductsOf(refinery.Line);

        if (hasBought && now > productsPerMinute)
        {
            refinery.Prepare(MinutesOfGoods * (now - productsPerMinute));
            Hurry(ore);
            Hurry(products);
        }

        (productsPerMinute, hasBought) = (now, false);
    }

    private static void Hurry(HaulageLine line)
    {
        foreach (var vehicle in line.Spawner.Vehicles)
        {
            vehicle.Pace.ShowZeal();
        }
    }
}
