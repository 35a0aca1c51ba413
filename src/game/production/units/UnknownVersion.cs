/*
 * Receives one unit's balance figures from JSON and regroups them into a UnitConfig, with the cost
 * fields as its price curve and the parameter fields as its ability curve.
 */
using System.Text.Json.Serialization;

namespace Shaftwell.Production;

/// <summary>One unit as the balance document "dev_config" writes it.</summary>
public sealed class UnknownVersion
{
    [JsonPropertyName("start_cost")]
    public double StartCost { get; set; }

    [JsonPropertyName("step_cost")]
    public double StepCost { get; set; }

    [JsonPropertyName("raw_cost")]
    public List<double>? RawCost { get; set; }

    [JsonPropertyName("method_cost")]
    public GrowMethod MethodCost { get; set; }

    [JsonPropertyName("start_parameter")]
    public double StartParameter { get; set; }

    [JsonPropertyName("step_parameter")]
    public double StepParameter { get; set; }

    [JsonPropertyName("raw_parameter")]
    public List<double>? RawParameter { get; set; }

    [JsonPropertyName("method_parameter")]
    public GrowMethod MethodParameter { get; set; }

    /// <summary>
    /// Stays empty when the JSON lacks the key; UnitTiers replaces a list without any non-zero
    /// count by four tiers of 25.
    /// </summary>
    [JsonPropertyName("tiers")]
    public List<int> Tiers { get; set; } = [];

    /// <summary>
    /// Price and ability share the type GrowConfig, so the compiler would not notice a cost field
    /// that lands in the wrong one.
    /// </summary>
    public UnitConfig ToUnitConfig() => new()
    {
        Price = new GrowConfig { Init = StartCost, Step = StepCost, Raw = RawCost, Method = MethodCost },
        Ability = new GrowConfig
        {
            Init = StartParameter, Step = StepParameter, Raw = RawParameter, Method = MethodParameter,
        },
        Tiers = Tiers,
    };
}
