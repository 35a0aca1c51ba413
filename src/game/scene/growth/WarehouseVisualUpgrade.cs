using Contexts.Injection;
using Shaftwell.Production;

namespace Shaftwell.Scene;

/// <summary>Lets a warehouse grow with its vehicles: every tier brings the next model.</summary>
public sealed class WarehouseVisualUpgrade : Growth
{
    [Inject]
    public EnvironmentModel EnvironmentModel { get; set; } = null!;

    /// <summary>The warehouse whose vehicles are counted.</summary>
    public required UpgradeGroups Warehouse { get; init; }

    public required AssetReferencePack AssetPack { get; init; }

    public override UpgradeGroups Group => Warehouse;

    protected override int LastLevel => EnvironmentModel.PeekWarehouseTier(Warehouse) - 1;

    protected override ISkinPackAsset Asset => AssetPack;

    protected override void InitHandler()
    {
        CountVehicles();
        Follow(EnvironmentModel.Update, _ => CountVehicles());
    }

    private void CountVehicles() =>
        Show(EnvironmentModel.GetWarehouseTier(Warehouse) - 1);
}
