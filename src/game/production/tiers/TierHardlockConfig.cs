using System.Text.Json.Serialization;

namespace Shaftwell.Production;

/// <summary>The document "tier_unlock_config": the ranks from which tiers are sold.</summary>
public sealed class TierHardlockConfig
{
    [JsonPropertyName("buildings")]
    public List<Tier> Buildings { get; set; } = [];

    public sealed class Tier
    {
        /// <summary>The building as the document names it.</summary>
        [JsonPropertyName("type")]
        public string Type { get; set; } = "";

        /// <summary>The rank that each tier needs, the first one included.</summary>
        [JsonPropertyName("tiers")]
        public int[] Tiers { get; set; } = [];
    }
}
