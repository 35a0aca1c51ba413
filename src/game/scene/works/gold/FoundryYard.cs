namespace Shaftwell.Scene;

/// <summary>The kiln where nuggets melt, and the table on which they become bars.</summary>
public sealed class FoundryYard : SceneObject
{
    public FoundryYard()
        : base("Foundry")
    {
        Smelter = new Smelter();
        Table = new CastingTable();
        Add(Smelter);
        Add(Table.At(4.7f, Houses.PlinthHeight, 0));
    }

    public Smelter Smelter { get; }

    public CastingTable Table { get; }
}
