using Engine;
using Shaftwell.Production;

namespace Shaftwell.Tutorial;

/// <summary>The player has coins for what helps him most, and is about to buy it.</summary>
public sealed class NextPurchase(Advice advice)
{
    /// <summary>After so long he has other plans.</summary>
    private const double SecondsToBuy = 60;

    /// <summary>In a new rank he can always pay for something. After so long lessons take the first moment in which he taps nothing.</summary>
    private const double LongestToBuy = 120;

    private Tip? affordable;
    private double affordableSince = double.NegativeInfinity;
    private double lastPoor;

    public bool IsNear => Now < Math.Min(affordableSince + SecondsToBuy, lastPoor + LongestToBuy) && advice.IsAffordable;

    private static double Now => Host.Current.Clock.Time;

    /// <summary>To be called with each frame.</summary>
    public void Look()
    {
        var tip = advice.IsAffordable ? advice.Best : null;

        if (tip != affordable)
        {
            (affordable, affordableSince) = (tip, Now);
        }

        if (tip == null)
        {
            lastPoor = Now;
        }
    }
}
