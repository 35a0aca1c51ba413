using Shaftwell.Production;
using Shaftwell.Ui;
using static Shaftwell.Production.UpgradeTypes;

namespace Shaftwell.Progression;

/// <summary>What a manager's next level is good for if it brings no coins by the minute, or none yet.</summary>
/// <param name="Text">Such as "Extra coins".</param>
/// <param name="Obstacle">Whoever has to be better first, or the level changes nothing.</param>
internal sealed record TrainingUse(string Text, Building? Obstacle = null)
{
    public static TrainingUse Of(PersonModel manager, SoftCurrencyIncomeModel income)
    {
        var building = Building.Of(manager.Skill.Occupation);

        return FindOccasion(manager, building) is { } occasion ? new(Localization.GetTranslation(occasion))
            : UnitUse.Of(manager.Skill.Specialization, building) is { } use ? new(use)
            : building.Line is { } line && !manager.IsMaxLevel && income.FindBottleneck(line) is var obstacle
                ? new(Localization.GetTranslation("staff_needs", obstacle.Look.Title), obstacle)
            : new(Localization.GetTranslation("staff_at_work"));
    }

    /// <summary>When his skill counts, if it does not always.</summary>
    private static string? FindOccasion(PersonModel manager, Building building)
    {
        var skill = manager.Skill.Specialization;

        return !manager.Assign ? "staff_at_work"
            : skill == building.PriceSkill ? "staff_when_buying"
            : skill == building.Capacity ? "upgrade_more_room"
            : skill == DumperAccelerationDuration ? "staff_when_tapping"
            : skill == ExchangeWelcomebackBonus ? "staff_when_back"
            : skill == ExchangeFastForwardBonusTime ? "staff_when_skipping"
            : null;
    }
}
