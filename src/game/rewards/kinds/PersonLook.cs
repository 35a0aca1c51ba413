using Shaftwell.Production;
using Shaftwell.Ui;
using Wicker.Tools;
using static Shaftwell.Production.UpgradeTypes;

namespace Shaftwell.Rewards;

/// <summary>How a manager is shown: on his card, in his window and in the building where he works.</summary>
public static class PersonLook
{
    public static Sprite GetPortrait(this PersonModel person) => new("manager_avatar", person.SpriteKey);

    /// <summary>The colour and the name of his rarity.</summary>
    public static RewardLook GetRarity(this PersonModel person) => RewardLook.OfKind(person.Rarity);

    /// <summary>What a factor of his skill changes, such as "+20%"; what lowers something has a minus.</summary>
    public static string DescribeEffect(this PersonModel person, float percent) =>
        (person.IsDecreaseSkillEffect ? "-" : "+") + Localization.Percent(Math.Abs(percent));

    /// <summary>His cards of those that his next level takes, and how much of them that is.</summary>
    public static (string Text, float Share) CountCards(this PersonModel person) => person.IsMaxLevel
        ? (Localization.GetTranslation("Upgrade_manager_max"), 1)
        : (StringHelper.Fill("{0}/{1}", person.CardsCurrent, person.CardsLevelMax), (float)person.CardsCurrent / person.CardsLevelMax);

    /// <summary>The picture of what he is good at.</summary>
    public static Sprite GetSkillIcon(this StaffSkill skill)
    {
        var type = skill.Specialization;

        if (UnitKind.Find(StaffEffects.FirstUnitOf(type)) is { } unit)
        {
            return new Sprite("tiers_icon", unit.Icon);
        }

        return type switch
        {
            DiamondMineDumpersSpeed => Icons.Speed,
            ExchangeWelcomebackBonus => Icons.BoosterWelcome,
            ExchangeFastForwardBonusTime => Icons.FastForwardLarge,
            _ => Icons.Sale,
        };
    }
}
