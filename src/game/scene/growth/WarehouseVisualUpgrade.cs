using Shaftwell.Cameras;
using Shaftwell.Production;

namespace Shaftwell.Scene;

/// <summary>Lets a warehouse grow with its vehicles: every tier brings the next model.</summary>
public sealed class WarehouseVisualUpgrade : UpgradedBuilding
{
    /// <summary>
    /// So long the player looks at the vehicle that brings a new house, until his income has climbed for it, and at whatever he buys meanwhile.
    /// He may turn away sooner.
    /// </summary>
    private const double SecondsToLook = 2.6;

    [Inject] public EnvironmentModel EnvironmentModel { get; set; } = null!;

    public required AssetReferencePack AssetPack { get; init; }

    public override bool MayBegin =>
        TiersModel.CurrentUpgradeGroup != Group || CameraPilot.I is not { IsFlying: true, SecondsOfLeg: < SecondsToLook };

    protected override int LastLevel => EnvironmentModel.PeekWarehouseTier(Group) - 1;

    protected override ISkinPackAsset Asset => AssetPack;

    protected override void InitHandler()
    {
        CountVehicles();
        Follow(EnvironmentModel.Update, _ => CountVehicles());
    }

    private void CountVehicles() => Show(EnvironmentModel.GetWarehouseTier(Group) - 1);
}
