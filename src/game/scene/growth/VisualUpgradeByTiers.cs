using Shaftwell.Production;

namespace Shaftwell.Scene;

/// <summary>Shows the model that belongs to the tier of a building, and changes it when the next one is bought.</summary>
public sealed class VisualUpgradeByTiers : UpgradedBuilding
{
    public required BuildingAssetsPack AssetsPack { get; init; }

    protected override int LastLevel => AssetsPack.IndexFor(TiersModel.PeekTier(Group));

    protected override int BoughtLevel => AssetsPack.IndexFor(TiersModel.GetTierLevel(Group));

    protected override ISkinPackAsset Asset => AssetsPack;
}
