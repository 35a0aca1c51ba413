using Contexts.Commands;

namespace Shaftwell.Production;

/// <summary>Sorts all units that can be bought by building and tier.</summary>
public sealed class MakeTiersModelCommand(EnvironmentModel environmentModel, GameFlowModel gameFlowModel) : Command
{
    public override void Execute()
    {
        foreach (var unit in environmentModel.GetRegister(UnitModelVariations.Upgradable).Values)
        {
            gameFlowModel.GetTier(unit.Group).Apply(unit);
        }
    }
}
