using System.Text.Json;

namespace Shaftwell.Attic;

/// <summary>
/// Reads the document of a campaign. One that is not as agreed is refused as a whole: half a campaign would show the wrong
/// ads.
/// </summary>
public static class CPJSONReader
{
    private const string Results = "results";
    private const string MinimumVersion = "version_min";
    private const string CappingDuration = "capping_duration";
    private const string CacheDuration = "cache_duration";
    private const string Ads = "ads";
    private const string Id = "id";
    private const string StoreId = "app_id";
    private const string Placements = "placement";
    private const string Format = "format";
    private const string CappingLimit = "capping";
    private const string Priority = "priority";
    private const string Media = "media";
    private const string ImpressionLink = "impression_link";
    private const string ClickLink = "click_link";

    public static CPJSON? TranslateJSON(string text)
    {
        try
        {
            using var document = JsonDocument.Parse(text);
            var results = document.RootElement.GetProperty(Results);

            if (IsForThisKit(results))
            {
                CPLog.Log($"JSON Minimum version matched for : {results.GetProperty(MinimumVersion)} parsing json now.");
                return TranslateCampaign(results);
            }
        }
        catch (Exception exception) when (exception is JsonException or InvalidOperationException or KeyNotFoundException)
        {
            CPLog.LogWarning(exception.Message);
        }

        CPLog.LogError("Failed to parse JSON, incorrect format");
        return null;
    }

    private static CPJSON TranslateCampaign(JsonElement results)
    {
        Require(CheckCampaignType(results), "Mismatched type in campaign attributes");
        return new CPJSON(
            results.GetProperty(CappingDuration).GetInt32(),
            results.GetProperty(CacheDuration).GetInt32(),
            [.. results.GetProperty(Ads).EnumerateArray().Where(IsForThisKit).Select(TranslateAd)]);
    }

    private static CPJSONAd TranslateAd(JsonElement ad)
    {
        Require(CheckAdSource(ad), "Mismatched type in ad source attributes");
        return new CPJSONAd(
            ad.GetProperty(Id).GetInt32(),
            TextOf(ad.GetProperty(StoreId)),
            TextOf(ad.GetProperty(Format)),
            ad.GetProperty(CappingLimit).GetInt32(),
            ad.GetProperty(Priority).GetInt32(),
            TextsOf(ad.GetProperty(Media)),
            MapOf(ad.GetProperty(Placements), LinksOf));
    }

    private static bool CheckCampaignType(JsonElement results) =>
        IsWhole(results, CappingDuration)
        && IsWhole(results, CacheDuration)
        && Is(results, Ads, JsonValueKind.Array);

    private static bool CheckAdSource(JsonElement ad) =>
        IsWhole(ad, Id)
        && Is(ad, StoreId, JsonValueKind.String)
        && Is(ad, Format, JsonValueKind.String)
        && IsWhole(ad, CappingLimit)
        && IsWhole(ad, Priority)
        && Is(ad, Media, JsonValueKind.Object) && HasTexts(ad.GetProperty(Media))
        && Is(ad, Placements, JsonValueKind.Object)
        && ad.GetProperty(Placements).EnumerateObject().All(place => HasTexts(place.Value));

    private static bool IsForThisKit(JsonElement part) =>
        IsWhole(part, MinimumVersion) && part.GetProperty(MinimumVersion).GetInt32() <= CrossPromotionKit.KitVersion;

    /// <summary>12.0 is no whole number here.</summary>
    private static bool IsWhole(JsonElement part, string key) =>
        Is(part, key, JsonValueKind.Number) && part.GetProperty(key).TryGetInt32(out _);

    private static bool Is(JsonElement part, string key, JsonValueKind kind) =>
        part.TryGetProperty(key, out var value) && value.ValueKind == kind;

    private static bool HasTexts(JsonElement map) =>
        map.ValueKind == JsonValueKind.Object
        && map.EnumerateObject().All(entry => entry.Value.ValueKind is not (JsonValueKind.Object or JsonValueKind.Array));

    /// <summary>A link that is missing leads nowhere, and is refused when it is needed.</summary>
    private static CPAdPlacementLinks LinksOf(JsonElement place)
    {
        var links = TextsOf(place);
        return new CPAdPlacementLinks(links.GetValueOrDefault(ImpressionLink, ""), links.GetValueOrDefault(ClickLink, ""));
    }

    private static Dictionary<string, string> TextsOf(JsonElement map) => MapOf(map, TextOf);

    /// <summary>Of two entries with the same name the last one holds.</summary>
    private static Dictionary<string, T> MapOf<T>(JsonElement source, Func<JsonElement, T> read)
    {
        var map = new Dictionary<string, T>();

        foreach (var entry in source.EnumerateObject())
        {
            map[entry.Name] = read(entry.Value);
        }

        return map;
    }

    private static string TextOf(JsonElement value) => value.ValueKind switch
    {
        JsonValueKind.String => value.GetString()!,
        JsonValueKind.Null => "",
        _ => value.GetRawText(),
    };

    private static void Require(bool holds, string otherwise)
    {
        if (!holds)
        {
            CPLog.LogError(otherwise);
            throw new JsonException(otherwise);
        }
    }
}
