using System.Text.Json.Serialization;
using Shaftwell.Production;

namespace Shaftwell.Boosters;

/// <summary>A booster as a document describes it.</summary>
public sealed class MiningBoosterConfig
{
    [JsonRequired]
    public string Id { get; set; } = "";

    /// <summary>A value for each level.</summary>
    [JsonPropertyName("boost_values")]
    public List<float> BoostValues { get; set; } = [];

    /// <summary>Seconds or uses for each level.</summary>
    [JsonPropertyName("duration_values")]
    public List<float> DurationValues { get; set; } = [];

    public BoosterTypes Type { get; set; }

    [JsonPropertyName("apply_method")]
    public BoosterApplyMethods ApplyMethod { get; set; }

    public BoosterTargets Target { get; set; }

    [JsonPropertyName("affected_upgrade_types")]
    public List<UpgradeTypes> AffectedUpgradeTypes { get; set; } = [];

    [JsonPropertyName("affected_upgrade_groups")]
    public List<UpgradeGroups> AffectedUpgradeGroups { get; set; } = [];

    [JsonPropertyName("affected_specials")]
    public List<string> AffectedSpecials { get; set; } = [];
}
