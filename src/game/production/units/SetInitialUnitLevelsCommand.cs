using Contexts.Commands;

namespace Shaftwell.Production;

/// <summary>Gives a new unit the level of a new game.</summary>
public sealed class SetInitialUnitLevelsCommand(UnitModel unitModel) : Command
{
    public override void Execute()
    {
        if (unitModel.Type == UpgradeTypes.None || unitModel.Level != 0)
        {
            return;
        }

        var kind = UnitKind.Find(unitModel.Type)
            ?? throw new InvalidOperationException($"No unit can be of type {unitModel.Type}.");
        unitModel.SetInitialLevel(kind.InitialLevel);
    }
}
