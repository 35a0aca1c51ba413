using System.Text.Json.Serialization;

namespace Shaftwell.Rewards;

/// <inheritdoc cref="IInventoryItem"/>
public abstract class InventoryItem(string id) : IInventoryItem
{
    public string Id => id;

    public bool IsNew
    {
        get;
        set
        {
            field = value;
            OnStateChange.Raise();
        }
    }

    public float Amount { get; set; }

    [JsonIgnore]
    public Good Good => Good.All.First(good => good.Item == GetType());

    [JsonIgnore]
    public Event OnAmountAdded { get; } = new();

    [JsonIgnore]
    public Event OnAmountSpent { get; } = new();

    [JsonIgnore]
    public Event OnStateChange { get; } = new();

    public void AddAmount(float amount)
    {
        Amount += amount;
        IsNew = true;
        OnAmountAdded.Raise();
    }

    public bool CanSpend(float amount) => amount <= Amount;

    public void SpendAmount(float amount)
    {
        Amount -= amount;
        IsNew = false;
        OnAmountSpent.Raise();
    }
}
