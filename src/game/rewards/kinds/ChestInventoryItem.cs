namespace Shaftwell.Rewards;

/// <summary>Unopened chests of one kind.</summary>
public abstract class ChestInventoryItem(string id) : InventoryItem(id);

public sealed class FreeChestInventoryItem() : ChestInventoryItem("4");

public sealed class RareChestInventoryItem() : ChestInventoryItem("5");

public sealed class EpicChestInventoryItem() : ChestInventoryItem("6");
