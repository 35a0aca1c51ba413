using Contexts.Commands;

namespace Shaftwell.Production;

/// <summary>Finds out which building sells a new unit and what it changes.</summary>
public sealed class ValidateModelCommand(UnitModel model) : Command
{
    public override void Execute()
    {
        var kind = UnitKind.Find(model.Key);
        model.Group = kind?.Group ?? UpgradeGroups.WithoutGroup;
        model.Type = kind?.Type ?? UpgradeTypes.None;
    }
}
