using Shaftwell.Production;

namespace Shaftwell.Scene;

/// <summary>Lets a warehouse grow with its vehicles: every tier brings the next model.</summary>
public sealed class WarehouseVisualUpgrade : UpgradedBuilding
{
    public required AssetReferencePack AssetPack { get; init; }

    protected override int LastLevel => EnvironmentModel.PeekWarehouseTier(Group) - 1;

    protected override int BoughtLevel => EnvironmentModel.GetWarehouseTier(Group) - 1;

    protected override ISkinPackAsset Asset => AssetPack;
}
