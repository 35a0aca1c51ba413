namespace Shaftwell.Production;

/// <summary>What the units of the site can do, for whoever works out what they earn.</summary>
public interface IAbilities
{
    /// <summary>What the unit of a type can do, 0 without one.</summary>
    double GetAbility(UpgradeTypes type);

    /// <summary>The level of the unit of a type, 0 without one.</summary>
    int GetLevel(UpgradeTypes type);
}
