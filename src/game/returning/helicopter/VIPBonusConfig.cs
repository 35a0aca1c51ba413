using System.Text.Json;
using System.Text.Json.Serialization;
using Engine.Storage;
using Shaftwell.Core;

namespace Shaftwell.Returning;

/// <summary>When the helicopter comes, how long it stays and what it brings: the document "vip_bonus_config".</summary>
public sealed class VIPBonusConfig : IJsonOnDeserialized
{
    /// <summary>From 2 on the helicopter comes without a lesson, and asks for nothing but the rank.</summary>
    public int Version { get; set; }

    /// <summary>Whether there is a lesson about it.</summary>
    public bool IsEnabled { get; set; }

    /// <summary>The seconds that must pass before anything brings the helicopter, or sends it away.</summary>
    public float LowerArriveTime { get; set; }

    /// <summary>The seconds until it comes by itself. It brings the income of as long a time.</summary>
    public float HighArriveTime { get; set; }

    /// <summary>After so many seconds it comes to a player who can't afford much.</summary>
    public float SoftCurrencyTrigger { get; set; }

    /// <summary>After so many seconds without a purchase it comes, too.</summary>
    public float UpgradesTrigger { get; set; }

    /// <summary>The seconds that it waits on the helipad; below 0 it waits until the game is closed.</summary>
    [JsonPropertyName("T_landing")]
    public float LandingTime { get; set; }

    /// <summary>Nothing follows it: the other times say when the next guest comes.</summary>
    [JsonPropertyName("T_returnDelay")]
    public float ReturnDelay { get; set; }

    /// <summary>Each arrival whose number can be divided by this one counts as one with a film.</summary>
    public int RewardVideoModulus { get; set; }

    [JsonPropertyName("Mod2_Min")]
    public float LowestFactor { get; set; }

    [JsonPropertyName("Mod2_Max")]
    public float HighestFactor { get; set; }

    /// <summary>The factor of a reward is drawn between the other two and rounded down to a multiple of this one.</summary>
    [JsonPropertyName("Mod2_step")]
    public float FactorStep { get; set; }

    /// <summary>The seconds of the flight.</summary>
    [JsonPropertyName("T_appear")]
    public float FlightTime { get; set; }

    /// <summary>The seconds of the landing, and of the take-off.</summary>
    [JsonPropertyName("T_slide")]
    public float SlideTime { get; set; }

    /// <summary>The rank from which it comes.</summary>
    public int AllowAtPrestige { get; set; }

    /// <summary>How many missions of that very rank the player must have claimed.</summary>
    public int AllowAfterClaimedMissionAmount { get; set; }

    /// <summary>Where this names something, there is no lesson.</summary>
    public string RequiresTutorialStep { get; set; } = "";

    /// <summary>How many times as much a film brings to those who get the coins without one.</summary>
    public int TbpuMultiplier { get; set; }

    /// <summary>What the player must have reached before anybody comes.</summary>
    [JsonIgnore]
    public Gate Gate => Version > 1
        ? new Gate(AllowAtPrestige)
        : new Gate(AllowAtPrestige, AllowAfterClaimedMissionAmount, ShaftwellTutorials.Gems);

    /// <summary>How many times the income of <see cref="HighArriveTime"/> a guest gives.</summary>
    public double DrawFactor()
    {
        var drawn = LowestFactor + ((HighestFactor - LowestFactor) * Host.Current.Random.NextSingle());
        return MathF.Floor(drawn / FactorStep) * FactorStep;
    }

    public void OnDeserialized()
    {
        if (RewardVideoModulus == 0 || !(FactorStep > 0))
        {
            throw new JsonException("Nothing can be divided by 0: rewardVideoModulus and Mod2_step must be more.");
        }
    }

    public override string ToString() => Json.Write(this);
}
