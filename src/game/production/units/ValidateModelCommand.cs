using Contexts.Commands;

namespace Shaftwell.Production;

/// <summary>Finds out what the key of a new unit stands for.</summary>
public sealed class ValidateModelCommand(UnitModel model) : Command
{
    public override void Execute() => model.Kind = UnitKind.Find(model.Key);
}
