namespace Shaftwell.Production;

/// <inheritdoc/>
public sealed class ManagerWorth(EnvironmentModel units) : IManagerWorth
{
    private readonly ProductionLineModel[] lines = [.. Line.All.Select(ProductionLineModel.Of)];

    public double CoinsOf(PersonModel manager)
    {
        var (skill, effect) = (manager.Skill.Specialization, manager.GetCurrentSkillEffect(true));
        var (now, helper) = (Judge(units), StaffHeadOffice.Instance.FindAtWork(skill));

        // Of two with the same skill only one counts.
        return helper == null ? Judge(new SkilledAbilities(units, skill, effect)) - now
            : helper == manager ? now - Judge(new SkilledAbilities(units, skill, 1 / effect))
            : 0;
    }

    private double Judge(IAbilities abilities)
    {
        Array.ForEach(lines, line => line.Read(abilities));
        return lines.Sum(static line => line.JudgedPerMinute * line.CoinsPerProduct);
    }
}
