namespace Shaftwell.Production;

/// <inheritdoc/>
public sealed class ManagerWorth(EnvironmentModel units, SoftCurrencyIncomeModel income) : IManagerWorth
{
    public double GainOf(PersonModel manager) => manager.IsMaxLevel || !Counts(manager)
        ? 0
        : income.GainWith(With(manager, manager.GetNextSkillEffect(true) / manager.GetCurrentSkillEffect(true)));

    public double ShareOf(PersonModel manager) =>
        Counts(manager) ? -income.GainWith(With(manager, 1 / manager.GetCurrentSkillEffect(true))) : 0;

    public double CoinsOf(PersonModel manager)
    {
        var (now, effect) = (Judge(units), manager.GetCurrentSkillEffect(true));
        return Counts(manager) ? now - Judge(With(manager, 1 / effect))
            : StaffHeadOffice.Instance.FindAtWork(manager.Skill.Specialization) == null ? Judge(With(manager, effect)) - now
            : 0;
    }

    /// <summary>Of two at work with the same skill only one does.</summary>
    private static bool Counts(PersonModel manager) => StaffHeadOffice.Instance.FindAtWork(manager.Skill.Specialization) == manager;

    private static double Judge(IAbilities abilities) =>
        ProductionLineModel.All(abilities).Sum(static line => line.JudgedIncomePerMin);

    private SkilledAbilities With(PersonModel manager, double times) => new(units, manager.Skill.Specialization, times);
}
