namespace Shaftwell.Shop;

/// <summary>The document "xmas_offer_config": when the Christmas look is cheaper.</summary>
public sealed class SkinPackOfferData
{
    /// <summary>Below this rank no button tells of it.</summary>
    public int MinRank { get; init; }

    public IReadOnlyList<SkinPackOffer> Offers { get; init; } = [];
}

/// <summary>A time in which it is cheaper. Both dates are universal time.</summary>
/// <param name="IsPayer">Whether it is for those who have paid before; otherwise it is for all others.</param>
public sealed record SkinPackOffer(DateTime StartDate, DateTime EndDate, bool IsPayer);

/// <summary>The document "xmas_bundles_config": the same goods at two prices.</summary>
public sealed class SkinPackBundlesData
{
    /// <summary>Sold all the year.</summary>
    public BundlesDataRaw DefaultBundle { get; init; } = new();

    /// <summary>Sold in its place while it is cheaper.</summary>
    public BundlesDataRaw DiscountBundle { get; init; } = new();
}
