using Contexts.Commands;
using Contexts.Injection;

namespace Shaftwell.Production;

/// <summary>Sorts all units that can be bought by building and tier.</summary>
public sealed class MakeTiersModelCommand : Command
{
    [Inject]
    public EnvironmentModel EnvironmentModel { get; set; } = null!;

    [Inject]
    public GameFlowModel GameFlowModel { get; set; } = null!;

    public override void Execute()
    {
        foreach (var unit in EnvironmentModel.GetRegister(UnitModelVariations.Upgradable).Values)
        {
            GameFlowModel.GetTier(unit.Group).Apply(unit);
        }
    }
}
