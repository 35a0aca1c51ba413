using Shaftwell.Production;
using Shaftwell.Rewards;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>Shows on the site what a manager does for it: whatever he helps leaps, and over it he says how much more that is with him.</summary>
public sealed class ManagerGreeting(EnvironmentModel units, SoftCurrencyIncomeModel income, ImprovedThings things)
{
    private HUDElementViewBase? words;

    public void Begin(PersonModel manager)
    {
        if (!units.TryGetUnitModel(StaffEffects.FirstUnitOf(manager.Skill.Specialization), out var unit) || things.Find(unit) is not [var thing, ..])
        {
            return;
        }

        // He says it once, however often he is tapped.
        words?.SceneObject.Destroy();
        thing.Rejoice(Feast.Large);
        Demonstration.Begin(thing, unit);

        var coins = AbilityText.OfIncome(income.ShareOf(manager));
        var help = coins.Length > 0 ? coins : AbilityText.OfGain(unit, unit.Ability - (unit.Ability / manager.GetCurrentSkillEffect(true)));
        words = things.TellGain(
            thing,
            $"{Localization.GetTranslation("ManagerName/" + manager.Name)} {help}",
            new Portrait { Who = manager.GetPortrait(), Tone = manager.GetRarity().Tone });
    }
}
