using Shaftwell.Production;

namespace Shaftwell.Tutorial;

/// <summary>The player is buying: he has just done so, or has coins for what helps him most.</summary>
public sealed class NextPurchase(Advice advice)
{
    /// <summary>After so long he has other plans.</summary>
    private const double SecondsToBuy = 60;

    /// <summary>In a new rank he can always pay for something. After so long lessons take the first moment in which he taps nothing.</summary>
    private const double LongestToBuy = 120;

    /// <summary>Between two purchases, in which he looks at his site and for the next one.</summary>
    private const double SecondsToGoOn = 20;

    private Tip? affordable;
    private double lastPurchase = double.NegativeInfinity;
    private double affordableSince = double.NegativeInfinity;
    private double lastPoor;

    public bool IsNear => Now < lastPurchase + SecondsToGoOn
        || (Now < Math.Min(affordableSince + SecondsToBuy, lastPoor + LongestToBuy) && advice.IsAffordable);

    private static double Now => Host.Current.Clock.Time;

    [PostConstruct]
    public void HearPurchases() => TemporaryEventProvider.OnBuyUnitModelEvent.Add(_ => lastPurchase = Now);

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
