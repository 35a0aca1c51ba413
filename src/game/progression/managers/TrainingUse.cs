using Shaftwell.Production;
using Shaftwell.Ui;
using static Shaftwell.Production.UpgradeTypes;

namespace Shaftwell.Progression;

/// <summary>What a manager's next level is good for if it brings no coins by the minute, or none yet.</summary>
internal static class TrainingUse
{
    public static string Of(PersonModel manager, SoftCurrencyIncomeModel income)
    {
        var building = Building.Of(manager.Skill.Occupation);

        return FindOccasion(manager, building) is { } occasion ? Localization.GetTranslation(occasion)
            : UnitUse.Of(manager.Skill.Specialization, building) is { } use ? use
            : building.Line is { } line && !manager.IsMaxLevel
                ? Localization.GetTranslation("upgrade_needs", income.FindBottleneck(line).Look.Title)
            : Localization.GetTranslation("staff_at_work");
    }

    /// <summary>When his skill counts, if it does not always.</summary>
    private static string? FindOccasion(PersonModel manager, Building building)
    {
        var skill = manager.Skill.Specialization;

        return !manager.Assign ? "staff_at_work"
            : skill == building.PriceSkill ? "staff_when_buying"
            : skill == DumperAccelerationDuration ? "staff_when_tapping"
            : skill == ExchangeWelcomebackBonus ? "staff_when_back"
            : skill == ExchangeFastForwardBonusTime ? "staff_when_skipping"
            : null;
    }
}
