namespace Shaftwell.Rewards;

/// <summary>Whether players keep chests and time for later: the document "inventory".</summary>
public sealed class InventoryConfig
{
    public bool IsEnabled { get; set; } = true;

    /// <summary>To which group of a comparison the player belongs.</summary>
    public string CurrentABGroup { get; set; } = "";
}
