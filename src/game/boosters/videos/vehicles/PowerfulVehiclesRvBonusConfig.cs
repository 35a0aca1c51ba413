using System.Text.Json.Serialization;
using Shaftwell.Core;

namespace Shaftwell.Boosters;

/// <summary>The document "powerful_vehicles_rv_bonus".</summary>
public sealed class PowerfulVehiclesRvBonusConfig() : VideoBonusConfig(new Gate(Rank: 3, Missions: 2))
{
    [JsonPropertyName("one_boost_duration_minutes")]
    public float OneBoostDurationMinutes { get; init; }

    /// <summary>From the end of one offer to the next.</summary>
    [JsonPropertyName("cooldown_minutes")]
    public float CooldownMinutes { get; init; }

    /// <summary>The same, if something holds the site up.</summary>
    [JsonPropertyName("cooldown_minutes_if_trigger")]
    public float CooldownMinutesIfTrigger { get; init; }

    /// <summary>How long the offer waits for the player.</summary>
    [JsonPropertyName("icon_stay_duration_minutes")]
    public float IconStayDurationMinutes { get; init; }

    [JsonPropertyName("move_speed_boost_percent")]
    public float MoveSpeedBoostPercent { get; init; }

    [JsonPropertyName("capacity_boost_percent")]
    public float CapacityBoostPercent { get; init; }

    [JsonPropertyName("unload_duration_boost_percent")]
    public float UnloadDurationBoostPercent { get; init; }

    [JsonPropertyName("load_duration_boost_percent")]
    public float LoadDurationBoostPercent { get; init; }
}
