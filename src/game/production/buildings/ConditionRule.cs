namespace Shaftwell.Production;

/// <summary>What a mine asks for before it can be bought: that the line before it has grown up.</summary>
/// <param name="fleet">Vehicles of that line.</param>
/// <param name="needed">How many of them there have to be.</param>
/// <param name="text">The key of what the player reads.</param>
/// <param name="units">Know how many there are.</param>
public sealed class ConditionRule(Fleet fleet, int needed, string text, EnvironmentModel units)
{
    public int Needed => needed;

    public Sprite Icon => fleet.Look.Icon;

    /// <summary>The building where the player can fulfil it.</summary>
    public UpgradeGroups Place => fleet.Warehouse.Group;

    /// <summary>What the player buys to fulfil it.</summary>
    public UnitModel Vehicles => units.GetUnitModel(fleet.Amount)!;

    /// <summary>How many of them he still has to buy.</summary>
    public int Missing => Math.Max(0, needed - Owned);

    private int Owned => units.GetLevel(fleet.Amount);

    /// <summary>Whether it is fulfilled.</summary>
    public bool Guard() => Owned >= needed;

    /// <summary>How much of the way is done, from 0 to 1.</summary>
    public float Progress() => (float)Owned / needed;

    public string Description() => text;

    /// <summary>What stands in the gaps of the text. Those about gold vehicles have one for both numbers.</summary>
    public IReadOnlyList<string> Target() => fleet.Line == Line.Gold ? [$"{Owned}/{needed}"] : [$"{Owned}", $"{needed}"];
}
