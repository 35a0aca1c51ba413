using Shaftwell.Core;

namespace Shaftwell.Shop;

/// <summary>Knows when the Christmas look is cheaper, and what is sold then and at other times.</summary>
public sealed class SkinPackOfferCalendar
{
    private SkinPackOffer? current;

    public SkinPackOfferData Data { get; set; } = new();

    public BundleData? DefaultBundle { get; set; }

    public BundleData? DiscountBundle { get; set; }

    public bool TooEarly => Now < current?.StartDate;

    /// <summary>Also when there is nothing to come.</summary>
    public bool TimeExpired => current == null || Now > current.EndDate;

    private static DateTime Now => Host.Current.Clock.UtcNow;

    public TimeSpan GetRemainingTime() => current?.EndDate - Now ?? TimeSpan.Zero;

    /// <summary>
    /// Chooses the time that counts from now on. It counts to its end, even if the player pays for something meanwhile.
    /// </summary>
    public void SetDates() => current = GetEarliestOffer();

    private IEnumerable<SkinPackOffer> GetAvailableOffers() =>
        Data.Offers.Where(static offer => offer.EndDate > Now && offer.IsPayer == Payer.HasPaid);

    private SkinPackOffer? GetEarliestOffer() => GetAvailableOffers().MinBy(static offer => offer.StartDate);
}
