using Engine.Scene;

namespace Shaftwell.Scene;

/// <summary>The kiln where nuggets melt, and the table on which they become bars.</summary>
public sealed class FoundryYard : SceneObject
{
    public FoundryYard(Palette palette)
        : base("Foundry")
    {
        Kiln = new Kiln(palette);
        Table = new CastingTable(palette);
        Add(Kiln);
        Add(Table.At(4.7f, Houses.PlinthHeight, 0));
    }

    public Kiln Kiln { get; }

    public CastingTable Table { get; }
}
