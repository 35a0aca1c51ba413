using Shaftwell.Production;
using Shaftwell.Rewards;
using Shaftwell.Ui;

namespace Shaftwell.Progression;

/// <summary>Shows a manager on his card, which opens his window.</summary>
public sealed class StaffView(ManagerCard card) : View
{
    [Inject] public OpenWindowSignal OpenWindowSignal { get; set; } = null!;

    public PersonModel? Staff { get; private set; }

    /// <param name="person">Who belongs there now.</param>
    /// <param name="canRise">Whether the player can pay for his next level.</param>
    /// <param name="gain">The coins a minute that it brings, once he has the cards for it.</param>
    /// <param name="isMost">Whether nobody else's brings as much.</param>
    public void StaffUpdate(PersonModel person, bool canRise, double gain, bool isMost)
    {
        Staff = person;
        card.IsFound = !person.IsLocked;
        card.IsAtWork = person.Assign;
        card.CanRise = canRise;
        card.Stars = person.Level;
        card.Show(person.GetPortrait(), person.GetRarity().Tone, (int)person.Rarity);

        if (card.IsFound)
        {
            SetOccupation(person.Skill.Occupation);
            SetLevelAndCards(person);
            card.ShowSkill(person.Skill.GetSkillIcon(), person.DescribeEffect(person.GetCurrentSkillEffect(false)));

            if (AbilityText.OfIncome(gain) is { Length: > 0 } coins)
            {
                card.ShowGain(coins, isMost);
            }
        }
    }

    /// <summary>Says why somebody is worth finding, or from which rank on chests hold him.</summary>
    /// <param name="person">Whom the player has not found yet.</param>
    /// <param name="rank">The player's own rank.</param>
    public void Await(PersonModel person, int rank)
    {
        StaffUpdate(person, canRise: false, gain: 0, isMost: false);

        if (person.RankRequired <= rank)
        {
            card.ShowSkill(person.Skill.GetSkillIcon(), person.DescribeEffect(person.GetNextSkillEffect(false)));
            card.BringNear();
        }
        else
        {
            card.Announce(Localization.GetTranslation("prestige_level", person.RankRequired));
        }
    }

    /// <summary>Says of somebody whom the player has not found yet that he is one of those for whom he looks.</summary>
    public void Recommend()
    {
        SetOccupation(Staff!.Skill.Occupation);
        card.Recommend();
    }

    protected override void Wake() => card.Control.Clicked.Add(ManagerClicked);

    private void SetOccupation(UpgradeGroups building) =>
        card.ShowBuilding(BuildingLook.Of(building).Icon, MineLook.Of(building).Tone);

    private void SetLevelAndCards(PersonModel person)
    {
        var (count, share) = person.CountCards();
        card.Level = Localization.GetTranslation("manager_level_counter", person.Level);
        card.ShowCards(count, share, person.IsReadyForUpgrade);
    }

    private void ManagerClicked() =>
        OpenWindowSignal.Dispatch<StaffUpgradeView>(options: new StaffUpgradeOptions { Person = Staff });
}
