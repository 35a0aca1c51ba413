namespace Shaftwell.Shop;

/// <summary>Something that is sold for a while.</summary>
/// <param name="data">What it is.</param>
/// <param name="isRenewable">Whether the player may buy it again and again.</param>
public sealed class Offer(OffersData data, DateTime start, DateTime end, bool isRenewable)
{
    public OffersData OfferData => data;

    public BundleData Bundle => data.Bundle;

    public bool Renewable => isRenewable;

    public DateTime StartDate { get; private set; } = start;

    public DateTime EndDate { get; private set; } = end;

    public bool IsOpen => StartDate <= Now && Now <= EndDate;

    /// <summary>Nothing once it is over.</summary>
    public TimeSpan TimeLeft => EndDate > Now ? EndDate - Now : TimeSpan.Zero;

    private static DateTime Now => Host.Current.Clock.UtcNow;

    /// <summary>Lets it begin at another time, and last as long.</summary>
    public void MoveTo(DateTime start) => (StartDate, EndDate) = (start, start + (EndDate - StartDate));
}

/// <summary>An offer as its window and its button show it.</summary>
/// <param name="Id">By which the calendars name it.</param>
/// <param name="Bundle">What one gets.</param>
/// <param name="SpriteKey">The icon on the button.</param>
/// <param name="StringId1">The text key of its title.</param>
/// <param name="StringId2">The picture in the window.</param>
public sealed record OffersData(string Id, BundleData Bundle, string SpriteKey, string StringId1, string StringId2);
