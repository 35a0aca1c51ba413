using Contexts.Commands;

namespace Shaftwell.Production;

/// <summary>Gives a new unit the level of a new game.</summary>
public sealed class SetInitialUnitLevelsCommand(UnitModel unitModel) : Command
{
    public override void Execute()
    {
        if (unitModel.Kind is { } kind)
        {
            unitModel.SetInitialLevel(kind.InitialLevel);
        }
    }
}
