using System.Text.Json.Serialization;

namespace Shaftwell.Attic;

/// <summary>The document "rent_prototype_config", which the game doesn't bring along.</summary>
public sealed class RentConfig
{
    /// <summary>Seconds between two payments.</summary>
    [JsonPropertyName("rent_freq")]
    public float RentFreq { get; set; }

    /// <summary>What is paid at each rank. The last one holds for all that follow.</summary>
    [JsonPropertyName("rent_earnings")]
    public int[] RentEarnings { get; set; } = [];
}
