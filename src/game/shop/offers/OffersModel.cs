using Contexts.Injection;

namespace Shaftwell.Shop;

/// <summary>Knows all offers, whenever they are made.</summary>
public sealed class OffersModel
{
    private IReadOnlyList<OffersData> offers = [];

    [Inject]
    public OffersBundleModel OffersBundleModel { get; set; } = null!;

    /// <summary>Needs the bundles; an offer without one is none.</summary>
    public void SetConfig(IEnumerable<OffersDataRaw> document) =>
        offers = [.. document.Select(ConvertOffersData).OfType<OffersData>()];

    public OffersData? GetOffer(string id) => offers.FirstOrDefault(offer => offer.Id == id);

    private OffersData? ConvertOffersData(OffersDataRaw raw) =>
        raw.Bundles.Select(OffersBundleModel.GetBundleById).OfType<BundleData>().FirstOrDefault() is { } bundle
            ? new OffersData(raw.Id, bundle, raw.SpriteKey, raw.StringId1, raw.StringId2)
            : null;
}
