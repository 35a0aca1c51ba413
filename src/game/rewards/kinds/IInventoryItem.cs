using System.Text.Json.Serialization;

namespace Shaftwell.Rewards;

/// <summary>How much the player has of one good.</summary>
public interface IInventoryItem
{
    /// <summary>Its name in the event log.</summary>
    string Id { get; }

    /// <summary>Whether the player has not seen yet that he has got more of it.</summary>
    bool IsNew { get; set; }

    float Amount { get; set; }

    [JsonIgnore]
    Good Good { get; }

    [JsonIgnore]
    Event OnAmountAdded { get; }

    [JsonIgnore]
    Event OnAmountSpent { get; }

    [JsonIgnore]
    Event OnStateChange { get; }

    void AddAmount(float amount);

    bool CanSpend(float amount);

    /// <summary>Takes some of it; ask first whether there is as much.</summary>
    void SpendAmount(float amount);
}
