namespace Shaftwell.Production;

/// <summary>The underground mine, which the player has to buy first.</summary>
public sealed class MiniMineStats() : OreMine(Line.Gold.MiniMine!)
{
    public override string CapacityText => $"{Format(Ore, 1)}/{Format(OreCapacity, 1)}";

    /// <summary>There is one mini mine for all scenes.</summary>
    protected override string SaveFilePrefix => "";
}
