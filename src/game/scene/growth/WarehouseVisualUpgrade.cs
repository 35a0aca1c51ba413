using Shaftwell.Production;

namespace Shaftwell.Scene;

/// <summary>Lets a warehouse grow with its vehicles: every tier brings the next model.</summary>
public sealed class WarehouseVisualUpgrade : UpgradedBuilding
{
    [Inject] public EnvironmentModel EnvironmentModel { get; set; } = null!;

    public required AssetReferencePack AssetPack { get; init; }

    protected override int LastLevel => EnvironmentModel.PeekWarehouseTier(Group) - 1;

    protected override ISkinPackAsset Asset => AssetPack;

    protected override void InitHandler()
    {
        CountVehicles();
        Follow(EnvironmentModel.Update, _ => CountVehicles());
    }

    private void CountVehicles() => Show(EnvironmentModel.GetWarehouseTier(Group) - 1);
}
