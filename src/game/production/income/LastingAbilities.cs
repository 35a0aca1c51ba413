namespace Shaftwell.Production;

/// <summary>What the units can do while the player is away: boosters that run out help only before his eyes.</summary>
public sealed class LastingAbilities(EnvironmentModel units) : IAbilities
{
    public double GetAbility(UpgradeTypes type) => units.GetUnitModel(type)?.LastingAbility ?? 0;

    public int GetLevel(UpgradeTypes type) => units.GetLevel(type);
}
