using Shaftwell.Core;
using Shaftwell.Production;

namespace Shaftwell.Scene;

/// <summary>
/// Lets its object wear all that the player has bought for it, and each purchase bring the next part of its <see cref="Outfit"/>. So a new
/// house has what the one before had.
/// </summary>
/// <param name="units">What he buys. Whatever only managers teach, or nobody, shows nothing.</param>
internal sealed class BoughtOutfit(params IReadOnlyList<UpgradeTypes> units) : StartedView
{
    private Outfit outfit = null!;

    /// <inheritdoc cref="Outfit.BeginsAnew"/>
    public bool BeginsAnew { get; init; } = true;

    [Inject] public EnvironmentModel EnvironmentModel { get; set; } = null!;

    protected override void InitHandler()
    {
        outfit = new Outfit(SceneObject.GetAllBelow<Extra>()) { BeginsAnew = BeginsAnew };
        Grow();
        outfit.Settle();
        Follow(EnvironmentModel.Update, _ => Grow());
    }

    private void Grow()
    {
        var bought = units.Where(outfit.Shows).Where(static unit => UnitKind.Find(unit) != null)
            .Select(unit => EnvironmentModel.GetUnitModel(unit)!).ToList();
        outfit.Show(bought.Sum(static unit => unit.TiersCompleted), bought.Select(static unit => (unit.Type, unit.Bought)));
    }
}
