using Shaftwell.Rewards;

namespace Shaftwell.Shop;

/// <summary>Where a product is sold.</summary>
public enum ProductType
{
    None = 0,

    /// <summary>On a tile of the shop, all the year.</summary>
    Shop = 1,

    /// <summary>For some days.</summary>
    Offers = 2,
}

/// <summary>What the documents "iap_products" and "bundles" change about a product.</summary>
/// <param name="Enable">Whether it may be bought.</param>
/// <param name="OrderId">Its place among the others.</param>
/// <param name="Payloads">What it gives.</param>
public sealed record ProductItem(string Id, bool Enable, int OrderId, IReadOnlyList<Payload>? Payloads);

/// <summary>How the document "iap_products_settings" has the contents of a product presented.</summary>
public sealed record ProductSettings(string Id, RewardAnimationId AnimationId);
