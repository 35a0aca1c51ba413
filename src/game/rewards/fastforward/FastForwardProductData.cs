namespace Shaftwell.Rewards;

/// <summary>A fast-forward as it is sold and used: its row among the goods, read as time.</summary>
/// <param name="InventoryItem">What the player has of it.</param>
public sealed record FastForwardProductData(FastForwardInventoryItem InventoryItem)
{
    /// <summary>Its place among the products, from the smallest to the largest.</summary>
    public int Id => (int)Good.Kind;

    public Sprite Image => Good.Look.Icon;

    /// <summary>The player gets the income of so many seconds.</summary>
    public int SecondsToSkip => Good.SecondsToSkip;

    public string TimeToSkip => Good.TimeToSkip;

    /// <summary>In gems.</summary>
    public int Price => Good.Cost;

    private Good Good => InventoryItem.Good;
}
