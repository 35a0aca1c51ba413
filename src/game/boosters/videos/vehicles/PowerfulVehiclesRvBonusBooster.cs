using Shaftwell.Production;

namespace Shaftwell.Boosters;

/// <summary>Makes all vehicles better in one way.</summary>
public sealed class PowerfulVehiclesRvBonusBooster() : MiningBooster("PowerfulVehiclesRvBonus")
{
    /// <param name="id">Tells the ways apart.</param>
    /// <param name="percent">By how much.</param>
    /// <param name="seconds">For how long.</param>
    /// <param name="units">What is behind that in each fleet.</param>
    public void SetUp(string id, float percent, float seconds, Func<Fleet, IReadOnlyList<UpgradeTypes>> units)
    {
        SetCoreBoostData(
            id, BoosterTypes.Active, BoosterApplyMethods.Percent, BoosterTargets.Value, [percent], [seconds]);

        // Fleets share units, and none may be boosted twice.
        SetMiningBoostData([.. Fleet.All.SelectMany(units).Distinct()], [], []);
    }
}
