namespace Shaftwell.Production;

/// <summary>A mine whose ore holds gems. Its vehicles wait until there is some.</summary>
public abstract class GemMine(Line line) : OreMine(line.Mine)
{
    public override bool CanStartLoading => Ore > 0;

    /// <summary>Makes the mine that a gem line begins with.</summary>
    public static GemMine Of(Line line) => line.CreateMine();
}
