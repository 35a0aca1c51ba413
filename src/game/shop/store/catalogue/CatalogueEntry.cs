namespace Shaftwell.Shop;

/// <summary>A product as the document "store_catalogue" has it, for times when no store answers.</summary>
/// <param name="Id">By this everybody knows it.</param>
/// <param name="StoreIds">What each store calls it.</param>
/// <param name="Title">The text key of its name.</param>
/// <param name="Description">A sentence about it.</param>
/// <param name="Icon">The name of its picture.</param>
/// <param name="Price">Without a currency.</param>
/// <param name="Payouts">What it gives.</param>
public sealed record CatalogueEntry(
    string Id,
    IReadOnlyDictionary<string, string> StoreIds,
    string Title,
    string Description,
    string Icon,
    decimal Price,
    IReadOnlyList<Payload> Payouts);
