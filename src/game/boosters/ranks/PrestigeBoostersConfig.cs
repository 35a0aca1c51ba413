using System.Text.Json.Serialization;

namespace Shaftwell.Boosters;

/// <summary>The document "prestige_boosters_config": what ranks give for good.</summary>
public sealed class PrestigeBoostersConfig
{
    /// <summary>In the order in which the player sees them.</summary>
    [JsonRequired]
    public List<Booster> Boosters { get; set; } = [];

    /// <param name="IconName">The name of its icon.</param>
    /// <param name="Label">The key of its name.</param>
    /// <param name="Description">The key of what it does.</param>
    /// <param name="UnlockAtLevel">The rank that brings it.</param>
    /// <param name="Boost">What it changes.</param>
    public sealed record Booster(
        string IconName,
        string Label,
        string Description,
        int UnlockAtLevel,
        MiningBoosterConfig Boost);
}
