namespace Shaftwell.Rewards;

/// <summary>Fast-forwards of one size.</summary>
public abstract class FastForwardInventoryItem(string id) : InventoryItem(id);

public sealed class SmallFastForwardInventoryItem() : FastForwardInventoryItem("1");

public sealed class MediumFastForwardInventoryItem() : FastForwardInventoryItem("2");

public sealed class LargeFastForwardInventoryItem() : FastForwardInventoryItem("3");
