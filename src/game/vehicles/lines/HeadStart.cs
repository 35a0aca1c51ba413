using Shaftwell.Production;
using Shaftwell.Scene;

namespace Shaftwell.Vehicles;

/// <summary>
/// Lets what the player buys for a line pay at once. On its own way through all buildings it would take a minute to become coins, so the
/// first of the new goods wait for the lorries already, and every vehicle hurries. So it does when the site of a new rank is his.
/// </summary>
public sealed class HeadStart(RefineryStats refinery, HaulageLine ore, HaulageLine products) : View
{
    /// <summary>About the time in which a lorry comes round again.</summary>
    public const double MinutesOfGoods = 0.65;

    /// <summary>Less than that part of a lorry's share of the road is close.</summary>
    private const float EvenShare = 0.85f;

    private double productsPerMinute;
    private bool hasBought;

    [Inject] public SoftCurrencyIncomeModel Income { get; set; } = null!;
    [Inject] public Unveiling Unveiling { get; set; } = null!;

    protected override void Wake()
    {
        Follow(Unveiling.ScreenCleared, isCleared =>
        {
            if (!isCleared)
            {
                HurryAll();
            }
        });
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
            HurryAll();
        }

        (productsPerMinute, hasBought) = (now, false);
    }

    private void HurryAll()
    {
        foreach (var vehicle in ore.Spawner.Vehicles.Concat(products.Spawner.Vehicles.Where(HasRoomAhead)))
        {
            vehicle.Pace.ShowZeal();
        }
    }

    /// <summary>Who is close behind another lorry stays back: so they share the road evenly, and coins flow instead of coming in lumps.</summary>
    private bool HasRoomAhead(VehicleView lorry)
    {
        var lorries = products.Spawner.Vehicles;
        return lorries.All(other => other == lorry || lorry.WayTo(other.Distance) * lorries.Count > EvenShare * lorry.RoadLength);
    }
}
