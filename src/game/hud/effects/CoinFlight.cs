using Shaftwell.Production;
using Shaftwell.Ui;

namespace Shaftwell.Hud;

/// <summary>
/// Brings what a building pays to its counter. One flight at a time is enough: what is paid meanwhile joins it, however many
/// lorries come.
/// </summary>
/// <param name="paid">The coins of each payment, just before the player has them.</param>
/// <param name="place">Where they are paid.</param>
public sealed class CoinFlight(Event<double> paid, Func<Vector3> place) : CoinsToCounter(Most)
{
    private const int Least = 4;
    private const int Most = 9;

    /// <summary>So many fly for the income of a minute. Where many lorries come, each brings only a few.</summary>
    private const double CoinsPerMinute = 40;

    [Inject] public SoftCurrencyIncomeModel Income { get; set; } = null!;

    protected override void Wake()
    {
        base.Wake();
        Follow(paid, Bring);
    }

    private void Bring(double coins)
    {
        var number = (int)Math.Clamp(CoinsPerMinute * coins / Income.IncomePerMinute, Least, Most);

        if (AreFlying || (WindowService.IsSiteWatched && TryShowFrom(place(), number)))
        {
            Load(coins);
        }
    }
}
