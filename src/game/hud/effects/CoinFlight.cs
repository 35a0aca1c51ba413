using Engine.Picture;
using Shaftwell.Production;
using Shaftwell.Ui;

namespace Shaftwell.Hud;

/// <summary>
/// Brings what a building pays to its counter. One flight at a time is enough: what is paid meanwhile joins it, however many
/// lorries come. From afar much money flies in over the edge of the screen: the player would wonder where it came from.
/// </summary>
/// <param name="paid">The coins of each payment, just before the player has them.</param>
/// <param name="place">Where they are paid.</param>
public sealed class CoinFlight(Event<double> paid, Func<Vector3> place) : CoinsToCounter(Most)
{
    private const int Least = 4;
    private const int Most = 9;

    /// <summary>So many fly for the income of a minute. Where many lorries come, each brings only a few.</summary>
    private const double CoinsPerMinute = 40;

    /// <summary>What the site earns in less time changes the counter too little for anybody to wonder.</summary>
    private const double SecondsWorthNews = 15;

    /// <summary>So far inside the edge of the screen the sum can be read.</summary>
    private const float Edge = 200;

    [Inject] public SoftCurrencyIncomeModel Income { get; set; } = null!;

    /// <summary>Whether it comes so seldom that its sum is told from afar as well. That takes room from other signs.</summary>
    public bool IsRare { get; init; }

    protected override void Wake()
    {
        base.Wake();
        Follow(paid, Bring);
    }

    private void Bring(double coins)
    {
        var number = (int)Math.Clamp(CoinsPerMinute * coins / Income.IncomePerMinute, Least, Most);

        if (AreFlying || (WindowService.IsSiteWatched && (TryShowFrom(place(), number) || TryShowFromAfar(coins))))
        {
            Load(coins);
        }
    }

    private bool TryShowFromAfar(double coins)
    {
        if (coins < SecondsWorthNews * Income.IncomePerSecond || Counter == null || Camera.Main is not { } camera)
        {
            return false;
        }

        var (low, high) = WindowService.FreeSite.Grow(-Edge);
        ShowFrom(new Vector3(Vector2.Clamp(Host.Current.Canvas.FromWorld(place(), camera), low, high), 0));

        if (IsRare)
        {
            ShowGain(coins);
        }

        return true;
    }
}
