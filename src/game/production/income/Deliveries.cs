using Engine;

namespace Shaftwell.Production;

/// <summary>Remembers when lorries have brought coins: between two of them there are none, however much the site earns.</summary>
public sealed class Deliveries
{
    /// <summary>A lorry may bring a little less than usual, and nobody wants to wait for the next one then.</summary>
    private const double SureShare = 0.9;

    private double latest;
    private double pause;

    private static double Now => Host.Current.Clock.Time;

    /// <summary>A lorry has been paid.</summary>
    public void Add()
    {
        pause = pause == 0 ? Now - latest : double.Lerp(pause, Now - latest, 0.5);
        latest = Now;
    }

    /// <summary>The whole seconds until they will have brought so many coins.</summary>
    /// <param name="coins">How many.</param>
    /// <param name="perSecond">What the site earns.</param>
    public double SecondsToBring(double coins, double perSecond)
    {
        var step = Math.Max(1, pause);
        var load = perSecond * step * (pause > 0 ? SureShare : 1);
        var loads = Math.Ceiling(coins / Math.Max(1, load));
        return Math.Ceiling(Math.Max(1, (loads * step) - Math.Min(pause, Now - latest)));
    }
}
