namespace Shaftwell.Production;

/// <inheritdoc/>
public sealed class ManagerWorth(EnvironmentModel units) : IManagerWorth
{
    public double CoinsOf(PersonModel manager)
    {
        var (skill, effect) = (manager.Skill.Specialization, manager.GetCurrentSkillEffect(true));
        var (now, helper) = (Judge(units), StaffHeadOffice.Instance.FindAtWork(skill));

        // Of two with the same skill only one counts.
        return helper == null ? Judge(new SkilledAbilities(units, skill, effect)) - now
            : helper == manager ? now - Judge(new SkilledAbilities(units, skill, 1 / effect))
            : 0;
    }

    private static double Judge(IAbilities abilities) =>
        ProductionLineModel.All(abilities).Sum(static line => line.JudgedIncomePerMin);
}
