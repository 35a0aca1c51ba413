using Contexts.Injection;
using Contexts.Views;
using Engine;
using Shaftwell.Production;
using Shaftwell.Progression;

namespace Shaftwell.Upgrades;

/// <summary>
/// What the mission at the top of the screen asks for, if the player can pay it now. A finger that is led on doesn't spend that
/// unasked: it stops there once. Who presses again means it.
/// </summary>
internal sealed class MissionSavings : View
{
    /// <summary>The mission of which he knows that.</summary>
    private Mission? known;

    [Inject]
    public PrestigeService Missions { get; set; } = null!;

    [Inject]
    public Assortment Assortment { get; set; } = null!;

    [Inject]
    public IMiningPlayerModel Player { get; set; } = null!;

    [Inject]
    public SoftCurrencyIncomeModel Income { get; set; } = null!;

    private Mission? First => Missions.GetMissionsList().FirstOrDefault();

    /// <summary>Whether a purchase would leave him too little. What the site earns within a minute is not worth a stop.</summary>
    public bool AreTouchedBy(UnitModel unit) =>
        First is { IsComplete: false } mission
        && mission != known
        && !mission.AsksFor(unit)
        && Assortment.Offers.Where(mission.AsksFor).MinBy(static offer => offer.UpgradeCost)?.UpgradeCost is { } price
        && price > Income.IncomePerMinute
        && price <= Player.Coins
        && price > Player.Coins - unit.UpgradeCost;

    /// <summary>Reminds him of the mission, if a purchase would do that.</summary>
    /// <returns>Whether it would.</returns>
    public bool StopBefore(UnitModel unit)
    {
        if (!AreTouchedBy(unit))
        {
            return false;
        }

        known = First;
        Host.Current.Scene.First<PrestigeMissionsView>()?.PointOut();
        return true;
    }
}
