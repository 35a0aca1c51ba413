namespace Shaftwell.Scene;

/// <summary>The kiln where nuggets melt, and the table on which they become bars.</summary>
public sealed class FoundryYard : SceneObject
{
    public FoundryYard(Palette palette)
        : base("Foundry")
    {
        Smelter = new Smelter(palette);
        Table = new CastingTable(palette);
        Add(Smelter);
        Add(Table.At(4.7f, Houses.PlinthHeight, 0));
    }

    public Smelter Smelter { get; }

    public CastingTable Table { get; }
}
