using Shaftwell.Production;

namespace Balance.Tuning;

/// <summary>How strong managers become, and how many cards that takes.</summary>
public static class ManagerTuning
{
    private const int Levels = 10;

    /// <summary>Cards from level to level; the last entry only marks the end.</summary>
    private static readonly Dictionary<Rarity, int[]> Cards = new()
    {
        [Rarity.Common] = [1, 2, 4, 8, 14, 22, 34, 50, 75, 110, -1],
        [Rarity.Rare] = [1, 2, 3, 6, 10, 16, 24, 36, 52, 75, -1],
        [Rarity.Epic] = [1, 2, 3, 4, 7, 11, 16, 24, 34, 48, -1],
        [Rarity.Legendary] = [1, 1, 2, 3, 4, 6, 8, 11, 15, 20, -1],
    };

    /// <summary>The rank from which chests hold a manager's cards, manager by manager.</summary>
    private static readonly int[] Ranks =
    [
        2, 3, 3, 2, 4, 2, 2, 3, 4, 6,
        4, 4, 4, 4, 6, 5, 5, 7, 6, 5,
        7, 5, 6, 8, 8, 9, 10, 4, 5, 3,
        7, 8, 12, 8, 9, 9, 10, 11, 11, 13,
        12, 14, 13, 12, 11, 14,
    ];

    /// <summary>The document "managers_collection". Its order is part of every save: never change it.</summary>
    public static object Collection => new
    {
        managers = StaffFactory.All().OrderBy(person => person.Id).Select(person => new
        {
            id = person.Id,
            building = Building.Of(person.Skill.Occupation).Name,
            rankRequired = Ranks[person.Id - 1],
            name = person.SpriteKey,
            nameKey = person.Name,
            rarity = person.Rarity.ToString().ToLowerInvariant(),
            skillId = person.Skill.Description,
            isDecreaseSkillEffect = person.IsDecreaseSkillEffect,
            skillEffect = Enumerable.Range(0, Levels + 1).Select(level => Math.Round(1 + StepOf(person) * level, 4)),
            cards = Cards[person.Rarity],
        }),
    };

    /// <summary>What a level adds to the factor: more for amounts and discounts, less for seconds and ore.</summary>
    private static double StepOf(PersonModel person) => person.Skill.Specialization switch
    {
        UpgradeTypes.ExchangeCoinsTrading => 0.15,
        UpgradeTypes.ExchangeFastForwardBonusTime => 0.15,
        UpgradeTypes.ExchangeWelcomebackBonus => 0.08,
        UpgradeTypes.GoldMine_Refinery_QuickSales => 0.3,
        UpgradeTypes.GemsPerTime => 0.1,
        UpgradeTypes.GoldMineGoldOre => -0.05,
        UpgradeTypes.ruby_amount_in_ore => -0.025,
        var skill when skill.ToString().Contains("UpgradesCost") => 0.03,
        _ when person.IsDecreaseSkillEffect => -0.04,
        _ => person.Rarity switch { Rarity.Common => 0.06, Rarity.Rare => 0.1, _ => 0.12 },
    };
}
