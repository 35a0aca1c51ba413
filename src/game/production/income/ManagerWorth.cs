namespace Shaftwell.Production;

/// <inheritdoc/>
public sealed class ManagerWorth(EnvironmentModel units, SoftCurrencyIncomeModel income) : IManagerWorth
{
    public double GainOf(PersonModel manager)
    {
        if (manager.IsMaxLevel || !manager.Assign)
        {
            return 0;
        }

        // With it he may overtake somebody else, who has been the better one until now.
        var (next, best) = (manager.GetNextSkillEffect(true), StaffHeadOffice.Instance.GetAffectedMultiplier(manager.Skill.Specialization));
        return MathF.Abs(next - 1) > MathF.Abs(best - 1) ? income.GainWith(With(manager, next / best)) : 0;
    }

    public double ShareOf(PersonModel manager) =>
        Counts(manager) ? -income.GainWith(With(manager, 1 / TimesOthers(manager))) : 0;

    public double CoinsOf(PersonModel manager) =>
        Counts(manager) ? -JudgeGain(manager, 1 / TimesOthers(manager))
        : manager.Help > (FindOther(manager)?.Help ?? 0) ? JudgeGain(manager, TimesOthers(manager))
        : 0;

    /// <summary>Of two at work with the same skill only the better one does.</summary>
    private static bool Counts(PersonModel manager) => StaffHeadOffice.Instance.FindAtWork(manager.Skill.Specialization) == manager;

    /// <summary>How many times as much he does as whoever has the same skill at work, if anybody does.</summary>
    private static float TimesOthers(PersonModel manager) =>
        manager.GetCurrentSkillEffect(true) / (FindOther(manager)?.GetCurrentSkillEffect(true) ?? 1);

    private static PersonModel? FindOther(PersonModel manager) =>
        StaffHeadOffice.Instance.FindAtWork(manager.Skill.Specialization, without: manager);

    private double JudgeGain(PersonModel manager, double times) =>
        SiteIncome.Of(With(manager, times)).Judged - SiteIncome.Of(units).Judged;

    private SkilledAbilities With(PersonModel manager, double times) => new(units, manager.Skill.Specialization, times);
}
