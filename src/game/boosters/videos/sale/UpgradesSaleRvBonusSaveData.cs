using System.Text.Json.Serialization;

namespace Shaftwell.Boosters;

/// <summary>The file "UpgradesSaleRvBonus.data".</summary>
/// <param name="UtcTotalSeconds">When it was written, in seconds since 1970.</param>
/// <param name="CooldownCountdown">The seconds that were left then.</param>
public sealed record UpgradesSaleRvBonusSaveData(
    [property: JsonRequired, JsonPropertyName("utcTotalSeconds")] long UtcTotalSeconds,
    [property: JsonRequired] float CooldownCountdown);
