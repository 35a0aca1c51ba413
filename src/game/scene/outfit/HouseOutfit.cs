using Shaftwell.Core;
using Shaftwell.Production;

namespace Shaftwell.Scene;

/// <summary>
/// Lets the house of a tier, on the same object, wear all that the player has bought so far: a new house has what the one before had,
/// and each purchase brings the next part of its <see cref="Outfit"/>.
/// </summary>
/// <param name="units">What he buys.</param>
internal sealed class HouseOutfit(params UpgradeTypes[] units) : StartedView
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

    private void Grow() => outfit.Show(units.Sum(unit => EnvironmentModel.GetUnitModel(unit)!.Bought), tiers: 0);
}
