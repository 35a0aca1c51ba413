namespace Shaftwell.Production;

/// <summary>What the units can do when the managers help them with a skill more than now, or less.</summary>
/// <param name="units">The units as they are.</param>
/// <param name="skill">What the managers are good at.</param>
/// <param name="times">How many times as much they change.</param>
public sealed class SkilledAbilities(EnvironmentModel units, UpgradeTypes skill, double times) : IAbilities
{
    public double GetAbility(UpgradeTypes type) => units.GetAbility(type) * (IsHelped(type) ? times : 1);

    public int GetLevel(UpgradeTypes type) => units.GetLevel(type);

    /// <summary>What only follows a unit grows with it. A skill that lowers prices helps none.</summary>
    private bool IsHelped(UpgradeTypes type) => StaffEffects.SkillFor(type) == skill
        || (units.GetUnitModel(type) is ImitativeUnitModel follower
            && units.TryGetUnitModel(skill, out var leader)
            && follower.Imitates(leader));
}
