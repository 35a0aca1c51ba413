using Contexts.Commands;
using Contexts.Injection;

namespace Shaftwell.Production;

/// <summary>Gives a new unit the level of a new game.</summary>
public sealed class SetInitialUnitLevelsCommand : Command
{
    [Inject]
    public UnitModel UnitModel { get; set; } = null!;

    public override void Execute()
    {
        if (UnitModel.Type == UpgradeTypes.None || UnitModel.Level != 0)
        {
            return;
        }

        var kind = UnitKind.Find(UnitModel.Type)
            ?? throw new InvalidOperationException($"No unit can be of type {UnitModel.Type}.");
        UnitModel.SetInitialLevel(kind.InitialLevel);
    }
}
