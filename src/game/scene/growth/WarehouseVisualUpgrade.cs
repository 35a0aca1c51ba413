using Contexts.Injection;
using Contexts.Views;
using Engine.Scene;
using Shaftwell.Core;
using Shaftwell.Production;

namespace Shaftwell.Scene;

/// <summary>Lets a warehouse grow with its vehicles: every second one brings the next model.</summary>
public sealed class WarehouseVisualUpgrade : View
{
    private SwitchedModel model = null!;

    [Inject]
    public EnvironmentModel EnvironmentModel { get; set; } = null!;

    [Inject]
    public AppStateModel AppStateModel { get; set; } = null!;

    [Inject]
    public InitSignal InitSignal { get; set; } = null!;

    /// <summary>The warehouse whose vehicles are counted.</summary>
    public required UpgradeGroups Warehouse { get; init; }

    public required int Stages { get; init; }

    /// <summary>Makes the model of a stage, from 0.</summary>
    public required Func<int, SceneObject> CreateModel { get; init; }

    protected override void Start()
    {
        model = new SwitchedModel(SceneObject, Stages, CreateModel);

        if (AppStateModel.IsInitialized)
        {
            Initialise();
        }
        else
        {
            InitSignal.AddOnce(Initialise);
        }
    }

    protected override void Destroyed()
    {
        InitSignal.Remove(Initialise);
        EnvironmentModel.Update.Remove(UnitsChanged);
    }

    private void Initialise()
    {
        UnitsChanged("level");
        EnvironmentModel.Update.Add(UnitsChanged);
    }

    private void UnitsChanged(string change)
    {
        var vehicles = Fleet.Of(Warehouse).Sum(fleet => EnvironmentModel.GetLevel(fleet.Amount));
        model.Show((vehicles - 2) / 2);
    }
}
