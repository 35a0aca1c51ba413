namespace Shaftwell.Shop;

/// <summary>An entry of the document "bundles". The catalogue of the store reads other parts of it.</summary>
public sealed class BundlesDataRaw
{
    public string Id { get; init; } = "";

    public string BundleId { get; init; } = "";

    public bool Enable { get; init; }

    /// <summary>The name or the number of a <see cref="TargetPlayer"/>.</summary>
    public string Target { get; init; } = "";

    public int Discount { get; init; }

    public IReadOnlyList<Payload> Payloads { get; init; } = [];
}

/// <summary>An entry of the document "offers".</summary>
public sealed class OffersDataRaw
{
    public string Id { get; init; } = "";

    /// <summary>The first one that exists is sold.</summary>
    public IReadOnlyList<string> Bundles { get; init; } = [];

    public string SpriteKey { get; init; } = "";

    public string StringId1 { get; init; } = "";

    public string StringId2 { get; init; } = "";
}

/// <summary>An entry of a calendar. All times are universal, whether or not they say so.</summary>
public sealed class OfferCalendarRaw
{
    public string StartDate { get; init; } = "";

    public string EndDate { get; init; } = "";

    public string Offer { get; init; } = "";

    public bool Renewable { get; init; }
}
