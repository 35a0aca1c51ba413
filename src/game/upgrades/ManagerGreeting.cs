using Shaftwell.Core;
using Shaftwell.Production;
using Shaftwell.Rewards;
using Shaftwell.Scene;
using Shaftwell.Ui;
using Wicker.Models;

namespace Shaftwell.Upgrades;

/// <summary>
/// Shows on the site what a manager does for it: whatever he helps leaps, and over it he says how much more that is with him. The first ones
/// introduce themselves when the site of their rank is there, others when they are tapped: the player has no window for them yet.
/// </summary>
public sealed class ManagerGreeting : StartedView
{
    private bool isExpected;
    private HUDElementViewBase? words;

    [Inject] public Unveiling Unveiling { get; set; } = null!;
    [Inject] public Premiere Premiere { get; set; } = null!;
    [Inject] public GreetingSignal GreetingSignal { get; set; } = null!;
    [Inject] public IPlayerModel PlayerModel { get; set; } = null!;
    [Inject] public IStaffCollectionModel Staff { get; set; } = null!;
    [Inject] public EnvironmentModel Units { get; set; } = null!;
    [Inject] public IManagerWorth Worth { get; set; } = null!;
    [Inject] public ImprovedThings Things { get; set; } = null!;

    protected override void InitHandler()
    {
        Follow(Unveiling.ScreenCleared, _ => isExpected = PlayerModel.Level < ManagersUpgradeService.FirstRank);
        Follow(Premiere.Ended, Introduce);
        Follow(GreetingSignal, Greet);
    }

    private void Introduce()
    {
        if (isExpected && Staff.StaffList.Find(static manager => manager.Assign) is { } manager)
        {
            Greet(manager);
        }

        isExpected = false;
    }

    private void Greet(PersonModel manager)
    {
        if (!Units.TryGetUnitModel(StaffEffects.FirstUnitOf(manager.Skill.Specialization), out var unit) || Things.Find(unit) is not [var thing, ..])
        {
            return;
        }

        // He says it once, however often he is tapped.
        words?.SceneObject.Destroy();
        thing.Rejoice(Feast.Large);
        Demonstration.Begin(thing, unit);

        var coins = AbilityText.OfIncome(Worth.ShareOf(manager));
        var help = coins.Length > 0 ? coins : AbilityText.OfGain(unit, unit.Ability - (unit.Ability / manager.GetCurrentSkillEffect(true)));
        words = Things.TellGain(
            thing,
            $"{Localization.GetTranslation("ManagerName/" + manager.Name)} {help}",
            new Portrait { Who = manager.GetPortrait(), Tone = manager.GetRarity().Tone });
    }
}
