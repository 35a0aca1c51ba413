using Contexts.Injection;
using Shaftwell.Production;
using Shaftwell.Ui;

namespace Shaftwell.Scene;

/// <summary>
/// Shows the model that belongs to the tier of a building, and changes it when the next one is bought. Within a tier the model
/// grows with each upgrade.
/// </summary>
public sealed class VisualUpgradeByTiers : Growth
{
    [Inject]
    public TiersModel TiersModel { get; set; } = null!;

    [Inject]
    public EnvironmentModel EnvironmentModel { get; set; } = null!;

    public required UpgradeGroups UpgradeTypeTarget { get; init; }

    /// <summary>By what share of its first size the house of tier 1 can grow. Later ones fill more of the plot by themselves.</summary>
    public float RoomToGrow { get; init; } = 0.25f;

    public required BuildingAssetsPack AssetsPack { get; init; }

    public override UpgradeGroups Group => UpgradeTypeTarget;

    protected override int LastLevel => AssetsPack.IndexFor(TiersModel.PeekTier(UpgradeTypeTarget));

    /// <summary>The player has saved for it, and nothing else that he buys here is as dear.</summary>
    protected override Feast Arrival => Feast.Huge;

    /// <summary>He looks there already, and waits for it.</summary>
    protected override double Patience => 0.25;

    protected override ISkinPackAsset Asset => AssetsPack;

    protected override float Size
    {
        get
        {
            var tier = TiersModel.GetTierLevel(Group);
            var levels = EnvironmentModel.SelectUnitModelsByGroup(Group).Sum(unit => unit.BoughtSince(tier));
            return Stature.Of(levels, RoomToGrow / tier);
        }
    }

    protected override void InitHandler()
    {
        ShowTierOf(UpgradeTypeTarget);
        Resize();
        Follow(EnvironmentModel.Update, _ => Resize());
        Follow(TiersModel.OnTierLevelChange, ShowTierOf);
    }

    private void ShowTierOf(UpgradeGroups group)
    {
        if (group == UpgradeTypeTarget)
        {
            Show(AssetsPack.IndexFor(TiersModel.GetTierLevel(group)));
        }
    }
}
