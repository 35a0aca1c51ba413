namespace Shaftwell.Production;

/// <summary>What the units can do once a manager at work has risen by a level.</summary>
public sealed class TrainedAbilities(EnvironmentModel units, PersonModel manager) : IAbilities
{
    private readonly UpgradeTypes skill = manager.Skill.Specialization;
    private readonly double step = manager.GetNextSkillEffect(true) / manager.GetCurrentSkillEffect(true);

    public double GetAbility(UpgradeTypes type) => units.GetAbility(type) * (IsHis(type) ? step : 1);

    public int GetLevel(UpgradeTypes type) => units.GetLevel(type);

    /// <summary>What only follows a unit of his grows with it. Who lowers prices has none.</summary>
    private bool IsHis(UpgradeTypes type) => StaffEffects.SkillFor(type) == skill
        || (units.GetUnitModel(type) is ImitativeUnitModel follower
            && units.TryGetUnitModel(skill, out var leader)
            && follower.Imitates(leader));
}
