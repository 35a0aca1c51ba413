namespace Shaftwell.Attic;

/// <summary>The rules by which an ad is chosen, rests and comes back.</summary>
public static class CPConfigManager
{
    /// <summary>
    /// One of the most important ads that were not shown too often yet. When all of a format were, they all begin anew.
    /// </summary>
    public static CPAd? SelectAdByPriority(IEnumerable<CPAd> ads, CPAdFormat format)
    {
        var known = ads.Where(ad => ad.Format == format).ToList();

        if (known.All(ad => ad.IsCapped))
        {
            known.ForEach(ad => ad.ResetDisplayCycle());
        }

        // Those with a cap of 0 are still capped.
        var free = known.Where(ad => !ad.IsCapped).ToList();
        var priority = free.Count > 0 ? free.Min(ad => ad.Priority) : -1;
        CPLog.Log($"Returning aimed Priority : {priority}");
        var eligible = free.Where(ad => ad.Priority == priority).ToList();

        if (eligible.Count > 0)
        {
            return eligible[RandomIndexForRange(eligible.Count)];
        }

        CPLog.LogWarning($"Unable to select an Ad, There is no eligible ads for format {format}");
        return null;
    }

    /// <summary>Lets ads begin anew whose first display is long enough ago.</summary>
    public static void CheckCapping(IEnumerable<CPAd> ads, int cappingDuration)
    {
        foreach (var ad in ads.Where(ad => AdNeedReset(ad, cappingDuration)))
        {
            ad.ResetDisplayCycle();
        }
    }

    /// <summary>Whether a document from then is too old.</summary>
    public static bool CheckJSONRefresh(string date, int cacheDuration) =>
        CPDateHandler.HoursDifferenceWithNow(date, cacheDuration);

    private static bool AdNeedReset(CPAd ad, int cappingDuration) =>
        CPDateHandler.HoursDifferenceWithNow(ad.FirstDisplayDate, cappingDuration);

    private static int RandomIndexForRange(int count) => Host.Current.Random.Next(count);
}
