using Contexts.Commands;
using Contexts.Injection;

namespace Shaftwell.Production;

/// <summary>Finds out which building sells a new unit and what it changes.</summary>
public sealed class ValidateModelCommand : Command
{
    [Inject]
    public UnitModel Model { get; set; } = null!;

    public override void Execute()
    {
        var kind = UnitKind.Find(Model.Key);
        Model.Group = kind?.Group ?? UpgradeGroups.WithoutGroup;
        Model.Type = kind?.Type ?? UpgradeTypes.None;
    }
}
