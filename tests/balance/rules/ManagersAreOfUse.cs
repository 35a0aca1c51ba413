using Shaftwell.Production;

namespace Balance.Rules;

/// <summary>Discounts are above 1, seconds and ore per product below it; the order is part of every save.</summary>
public sealed class ManagersAreOfUse : IRule
{
    private static readonly UpgradeTypes[] LessIsBetter =
    [
        UpgradeTypes.GoldRefineryDumpersUnloadSpeed,
        UpgradeTypes.Diamond_Mine_ExcavatorLoadDurationSec,
        UpgradeTypes.ruby_drones_loading_speed,
        UpgradeTypes.emerald_tanker_loading_speed,
        UpgradeTypes.GoldMineGoldOre,
        UpgradeTypes.ruby_amount_in_ore,
    ];

    public IEnumerable<string> FindFaults(Book book)
    {
        if (!book.Managers.Select(person => person.Id).SequenceEqual(Enumerable.Range(1, StaffFactory.All().Count)))
        {
            yield return "the managers are not those of the game in their order";
        }

        foreach (var person in book.Managers)
        {
            var skill = person.Skill.Specialization;
            var effects = person.SkillEffect.Skip(1).ToList();
            var isUseful = skill.ToString().Contains("UpgradesCost") ? effects.All(effect => effect is > 1 and < 1.6f)
                : LessIsBetter.Contains(skill) ? effects.All(effect => effect is < 1 and > 0.3f)
                : effects.All(effect => effect > 1);

            if (skill == UpgradeTypes.None || person.SkillEffect[0] != 1 || !isUseful)
            {
                yield return $"manager {person.Id} ({skill}): effects {string.Join(", ", person.SkillEffect)}";
            }

            if (person.CardsPerLevel is not [1, .. var steps, -1] || steps.Any(cards => cards < 1)
                || person.SkillEffect.Length < person.CardsPerLevel.Length)
            {
                yield return $"manager {person.Id}: cards {string.Join(", ", person.CardsPerLevel)}";
            }
        }
    }
}
