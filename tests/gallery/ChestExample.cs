using Shaftwell.Production;
using Shaftwell.Rewards;

namespace Gallery;

/// <summary>A chest with something of every kind.</summary>
internal static class ChestExample
{
    public static ChestTypeOptionWindow Contents => new()
    {
        RewardData = new AnimatedChestReward(
            ChestTypes.Prestige,
            [
                Coins(5.9e6, CurrencyType.Soft),
                Cards(5, "esther", Rarity.Legendary, 2, isNew: true),
                Cards(20, "vera", Rarity.Rare, 15),
                Coins(20, CurrencyType.Hard),
                Coins(165, CurrencyType.Prestige),
                Cards(1, "ada", Rarity.Common, 20),
                Cards(6, "felix", Rarity.Common, 14),
                Cards(18, "rosa", Rarity.Epic, 7),
            ]),
    };

    private static CurrencyReward Coins(double amount, CurrencyType currency) =>
        new(amount, currency) { RefreshTypeUi = RefreshType.Deferred };

    private static ManagerCardsReward Cards(int id, string portrait, Rarity rarity, int cards, bool isNew = false) =>
        new(cards, rarity)
        {
            IsManagerNew = isNew,
            Manager = new PersonModel
            {
                Id = id,
                Name = $"managername_{id}",
                SpriteKey = portrait,
                Rarity = rarity,
                Skill = isNew
                    ? new StaffSkill { Occupation = UpgradeGroups.GoldMine, Description = "managerskill_18" }
                    : new StaffSkill { Occupation = UpgradeGroups.GoldRefinery, Description = "managerskill_7" },
                SkillEffect = [1, 1.1f, 1.2f, 1.3f],
                Level = isNew ? 1 : 3,
                CardsCurrent = isNew ? cards : cards + 4,
                CardsPerLevel = isNew ? [1, 2, 5] : [1, 2, 5, 30, 40],
            },
        };
}
