namespace Shaftwell.Production;

/// <summary>A mine whose ore holds gems. Nobody is loaded before there is some.</summary>
public class GemMine(Line line) : OreMine(line.Mine)
{
    public override bool CanStartLoading => Ore > 0;

    // Files are called after classes, so mines that share this one need a name beside it.
    protected override string SaveFilePrefix =>
        GetType() == typeof(GemMine) ? $"{SiteScene}_{line.Mine.Name}" : base.SaveFilePrefix;

    /// <summary>Makes the mine that a gem line begins with.</summary>
    public static GemMine Of(Line line) => line.Goods switch
    {
        ResourceTypes.Diamond => new DiamondMineStats(),
        ResourceTypes.Ruby => new RubyMineStats(),
        ResourceTypes.Emerald => new EmeraldMineStats(),
        _ => new GemMine(line),
    };
}
