using Shaftwell.Core;
using Shaftwell.Production;

namespace Shaftwell.Scene;

/// <summary>
/// Lets the house of a tier, on the same object, wear what the player has bought in that tier: it comes bare, and each purchase brings
/// the next part of its <see cref="Outfit"/>.
/// </summary>
/// <param name="unit">What he buys.</param>
/// <param name="tier">From 1.</param>
internal sealed class TierOutfit(UpgradeTypes unit, int tier) : StartedView
{
    private Outfit outfit = null!;

    [Inject] public EnvironmentModel EnvironmentModel { get; set; } = null!;

    protected override void InitHandler()
    {
        outfit = new Outfit(SceneObject.GetAllBelow<Extra>());
        Grow();
        outfit.Settle();
        Follow(EnvironmentModel.Update, _ => Grow());
    }

    private void Grow() => outfit.Show(EnvironmentModel.GetUnitModel(unit)!.BoughtIn(tier), tiers: 0);
}
