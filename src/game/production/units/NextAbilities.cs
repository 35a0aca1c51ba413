namespace Shaftwell.Production;

/// <summary>What the units can do when one of them has a level more.</summary>
public sealed class NextAbilities(EnvironmentModel units, UnitModel better) : IAbilities
{
    public double GetAbility(UpgradeTypes type) => type == better.Type ? better.NextAbility : units.GetAbility(type);

    public int GetLevel(UpgradeTypes type) => units.GetLevel(type) + (type == better.Type ? 1 : 0);
}
