namespace Shaftwell.Attic;

/// <summary>A campaign as its server wrote it.</summary>
/// <param name="CappingDuration">Hours after its first display until an ad counts its displays anew.</param>
/// <param name="CacheDuration">Hours for which no new document is needed.</param>
/// <param name="Ads">In the server's order.</param>
public sealed record CPJSON(int CappingDuration, int CacheDuration, IReadOnlyList<CPJSONAd> Ads);

/// <summary>An ad as its server described it.</summary>
/// <param name="Id">Unique in its campaign.</param>
/// <param name="StoreId">The game that it is for.</param>
/// <param name="Format">The name of a <see cref="CPAdFormat"/>, or one that this kit does not know.</param>
/// <param name="CappingLimit">How often it may be shown until it counts anew.</param>
/// <param name="Priority">Lower ones go first.</param>
/// <param name="Media">What is shown; the format knows the keys.</param>
/// <param name="Placements">Where it may be shown.</param>
public sealed record CPJSONAd(
    int Id,
    string StoreId,
    string Format,
    int CappingLimit,
    int Priority,
    IReadOnlyDictionary<string, string> Media,
    IReadOnlyDictionary<string, CPAdPlacementLinks> Placements);

/// <summary>Who is told that the ad was seen at some place, and where a click there leads.</summary>
public sealed record CPAdPlacementLinks(string ImpressionLink, string ClickLink);
