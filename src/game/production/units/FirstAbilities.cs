namespace Shaftwell.Production;

/// <summary>What the units can do when a rank begins. Managers, lasting boosters and the player's mines stay with him.</summary>
/// <param name="units">All units.</param>
/// <param name="ownVehicles">Count the vehicles that he has one of from the start.</param>
/// <param name="boost">By how much the rank lets a unit do more than now.</param>
public sealed class FirstAbilities(EnvironmentModel units, IReadOnlySet<UpgradeTypes> ownVehicles, Func<UnitModel, float> boost)
    : IAbilities
{
    public double GetAbility(UpgradeTypes type) => units.GetUnitModel(type)?.GetFirstAbility(LeastOf(type), boost) ?? 0;

    public int GetLevel(UpgradeTypes type) => Math.Max(units.GetUnitModel(type)?.InitialLevel ?? 0, LeastOf(type));

    private int LeastOf(UpgradeTypes type) => ownVehicles.Contains(type) ? 1 : 0;
}
