using Contexts.Injection;
using Contexts.Views;
using Shaftwell.Production;
using Shaftwell.Progression;

namespace Shaftwell.Upgrades;

/// <summary>Tells a price whether the mission at the top of the screen asks for just this, and not for the best purchase as well.</summary>
/// <param name="price">The price.</param>
/// <param name="sold">What it sells now, if anything.</param>
internal sealed class MissionWish(UpgradePrice price, Func<UnitModel?> sold) : View
{
    [Inject]
    public PrestigeService Missions { get; set; } = null!;

    [Inject]
    public Advice Advice { get; set; } = null!;

    [Inject]
    public SoftCurrencyIncomeModel Income { get; set; } = null!;

    protected override void Wake()
    {
        Follow(Income.Update, _ => Refresh());
        Refresh();
    }

    private void Refresh() =>
        price.IsAskedFor = sold() is { } unit
            && Missions.GetMissionsList().FirstOrDefault() is { IsComplete: false } mission
            && mission.HasTarget(unit)
            && !(Advice.Best?.Unit is { } best && mission.HasTarget(best));
}
