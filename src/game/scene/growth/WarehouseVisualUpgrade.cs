using Contexts.Injection;
using Engine.Scene;
using Shaftwell.Core;
using Shaftwell.Production;

namespace Shaftwell.Scene;

/// <summary>Lets a warehouse grow with its vehicles: every second one brings the next model.</summary>
public sealed class WarehouseVisualUpgrade : StartedView
{
    private SwitchedModel? model;

    [Inject]
    public EnvironmentModel EnvironmentModel { get; set; } = null!;

    /// <summary>The warehouse whose vehicles are counted.</summary>
    public required UpgradeGroups Warehouse { get; init; }

    public required int Stages { get; init; }

    /// <summary>Makes the model of a stage, from 0.</summary>
    public required Func<int, SceneObject> CreateModel { get; init; }

    protected override void InitHandler()
    {
        model = new SwitchedModel(SceneObject, Stages, CreateModel);
        CountVehicles("level");
        EnvironmentModel.Update.Add(CountVehicles);
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        EnvironmentModel.Update.Remove(CountVehicles);
    }

    private void CountVehicles(string change)
    {
        var vehicles = Fleet.Of(Warehouse).Sum(fleet => EnvironmentModel.GetLevel(fleet.Amount));
        model!.Show((vehicles - 2) / 2);
    }
}
