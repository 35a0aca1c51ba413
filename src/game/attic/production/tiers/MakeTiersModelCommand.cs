using Contexts.Commands;
using Shaftwell.Production;

namespace Shaftwell.Attic;

/// <summary>Sorts all units that can be bought by building and tier.</summary>
public sealed class MakeTiersModelCommand(EnvironmentModel environmentModel, TierGroups groups) : Command
{
    public override void Execute()
    {
        foreach (var unit in environmentModel.GetRegister(UnitModelVariations.Upgradable).Values)
        {
            groups.GetTier(unit.Group).Apply(unit);
        }
    }
}
